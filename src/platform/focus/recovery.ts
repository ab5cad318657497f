const kControls = 'button, a[href], [tabindex="0"]'
const kTrailLength = 100
/** So many views around a control count as its surroundings: a bar or a row, not the screen. */
const kNearViews = 6
const kRetry = 'Try Again'

type Visit = {
  control: HTMLElement
  surroundings: HTMLElement[]
  /** Among those of its kind there */
  place: number
}

/** What has had the focus, the latest last */
let trail: Visit[] = []

const isUsable = (element: HTMLElement) => element.checkVisibility({ visibilityProperty: true })

/** No event tells of a focus within a frame. A page that has failed is still there, but not to be seen. */
const isInFrame = () =>
  document.activeElement?.matches('iframe') &&
  document.activeElement.checkVisibility({ visibilityProperty: true, opacityProperty: true })

export const isField = (element: Element) => element.matches('input, textarea')

export function rememberFocus({ target: control }: FocusEvent) {
  if (!(control instanceof HTMLElement) || control.tabIndex < 0) return
  const surroundings: HTMLElement[] = []
  for (
    let view = control.parentElement;
    view && surroundings.length < kNearViews;
    view = view.parentElement
  ) {
    surroundings.push(view)
  }
  const isUpToHere = (other: Element) =>
    other === control || other.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING
  const place = allLike(control, surroundings.at(-1)).filter(isUpToHere).length - 1
  trail = [
    ...trail.filter((visit) => visit.control !== control).slice(-kTrailLength),
    { control, surroundings, place },
  ]
}

/**
 * When the focused control has gone, or its screen is covered, a browser starts over at the top of the page. The
 * focus goes back to where it was last on the screen that is shown instead, or to the first control of a new one.
 */
export function recoverFocus() {
  const last = trail.at(-1)
  if (!last || isUsable(last.control) || isInFrame()) return
  const scope = [...document.querySelectorAll('[aria-modal]')].at(-1) ?? document.body
  // A field would start its search again, and the tab bar belongs to no screen.
  const fits = (element?: HTMLElement) =>
    element &&
    scope.contains(element) &&
    isUsable(element) &&
    !isField(element) &&
    !element.matches('a[role="tab"], [aria-disabled="true"]')
  const controls = [...scope.querySelectorAll<HTMLElement>(kControls)].filter(fits)
  const next = afterField(controls) ?? trail.map(placeOf).findLast(fits) ?? controls[0]
  if (next && !next.matches(kControls)) next.tabIndex = -1
  next?.focus({ preventScroll: true })
}

/** "Cancel" beside a search field leads on to the page below: from before the field the Tab key would search again. */
function afterField(controls: HTMLElement[]) {
  const [field, last] = trail.slice(-2).map(({ control }) => control)
  if (!field || !last || last.isConnected || !isField(field) || !isUsable(field)) return
  return controls.find((control) => field.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING)
}

const nameOf = ({ ariaLabel, textContent }: Element) => ariaLabel ?? textContent

/** "Sort Method" of "Sort Method - Newest". The button that clears a filter counts as the filter. */
const kindOf = (control: Element) =>
  nameOf(control) === kRetry ? kRetry : control.ariaLabel?.match(/^(?:Clear )?(.+? - )/)?.[1]

function allLike(control: Element, around?: Element) {
  const kind = kindOf(control)
  const controls = kind ? [...(around?.querySelectorAll<HTMLElement>(kControls) ?? [])] : []
  return controls.filter((other) => nameOf(other).startsWith(kind!))
}

/**
 * Filters, the sort and "Try Again" give way to a skeleton and come back as new controls of their kind. Until then the
 * view around them holds the focus.
 */
function placeOf({ control, surroundings, place }: Visit) {
  if (control.isConnected || !kindOf(control)) return control
  const around = surroundings.find((view) => view.isConnected)
  const controls = allLike(control, around)
  return controls[place] ?? controls.at(-1) ?? around
}
