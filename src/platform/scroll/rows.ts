import { listenToMouseDrag } from './mouseDrag'

/** Points per millisecond from which a short drag turns a page */
const kFlickSpeed = 0.3
const kSettlingTime = 800

type RowRule = {
  canDrag(): boolean
  onStart(): void
  /** Brings the row to rest. Takes the mouse's speed, below 0 to the left. */
  onEnd(speed: number): void
}

const rules = new WeakMap<Element, RowRule>()

/** Browser only: for a row that decides by itself where a drag ends. */
export const setRowRule = (row: Element, rule: RowRule) => rules.set(row, rule)

function rowAround(element: Element | null): HTMLElement | undefined {
  if (!(element instanceof HTMLElement) || element.matches('input, textarea')) return undefined
  const scrolls = element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto'
  return scrolls ? element : rowAround(element.parentElement)
}

function turnPage(row: HTMLElement, speed: number) {
  const round = speed < -kFlickSpeed ? Math.ceil : speed > kFlickSpeed ? Math.floor : Math.round
  // The views' own `scrollTo` takes other arguments than the browser's.
  row.scroll({ left: round(row.scrollLeft / row.clientWidth) * row.clientWidth, behavior: 'smooth' })
}

/** Browser only: the mouse drags every row that scrolls sideways, as a finger does. */
export function dragRowsByMouse() {
  const settling = new WeakMap<Element, ReturnType<typeof setTimeout>>()
  let pressed: HTMLElement | undefined
  let origin = 0
  let hasPages = false

  listenToMouseDrag(document.body, {
    canStart(target) {
      pressed = rowAround(target)
      return pressed !== undefined && rules.get(pressed)?.canDrag() !== false
    },
    onMove(way, started) {
      const row = pressed!
      if (!started) {
        if (Math.abs(way.x) <= Math.abs(way.y)) return false
        clearTimeout(settling.get(row))
        hasPages = row.style.scrollSnapType === 'none' || getComputedStyle(row).scrollSnapType !== 'none'
        // Snapping would fight both the drag and the way to its end, so it waits until the row stands still.
        if (hasPages) row.style.scrollSnapType = 'none'
        origin = row.scrollLeft
        rules.get(row)?.onStart()
      }
      row.scrollLeft = origin - way.x
      return true
    },
    onEnd(speed) {
      const row = pressed!
      if (!hasPages) return
      const rule = rules.get(row)
      if (rule) rule.onEnd(speed.x)
      else turnPage(row, speed.x)
      settling.set(
        row,
        setTimeout(() => row.style.removeProperty('scroll-snap-type'), kSettlingTime),
      )
    },
  })
}
