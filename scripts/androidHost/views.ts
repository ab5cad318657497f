type View = {
  tag: number
  name: string
  props: Record<string, any>
  children: View[]
  /** React's own mark, by which it knows an event's view */
  handle: unknown
  box: Box
}
type Size = { width: number; height: number }
type Box = Size & { x: number; y: number }

/** The texts in view, and the names by which a shopper finds what to press. */
export type Shown = { texts: string[]; names: string[] }

const isText = ({ name }: View) => name === 'RCTText'
/** Among the words of a text, a screen reader finds nothing else. */
const isLink = ({ name, props }: View) => name === 'RCTVirtualText' && props.accessibilityRole === 'link'
const textOf = ({ name, props, children }: View): string =>
  name === 'RCTRawText' ? String(props.text ?? '') : children.map(textOf).join('')
/** What was typed into a field is read out in place of its name; the hint still is, after it. */
const nameOf = (view: View): string =>
  (view.name === 'AndroidTextInput' && view.props.text
    ? view.props.accessibilityHint
    : view.props.accessibilityLabel) ?? (isText(view) || isLink(view) ? textOf(view) : '')

/** Crude, but enough for lists to learn sizes that can be. */
function layOut(view: View, x: number, y: number, room: number, screen: Size): Box {
  const { name, props } = view
  const children = isText(view) ? [] : view.children
  const isRow = /^row/.test(props.flexDirection) || /HorizontalScrollContent/.test(name)
  const width = typeof props.width === 'number' ? props.width : room
  const [kTextLine, kPicture] = [20, 100]
  let height = isText(view) ? kTextLine : children.length ? 0 : kPicture
  let along = 0
  for (const child of children) {
    const box = isRow
      ? layOut(child, x + along, y, width, screen)
      : layOut(child, x, y + along, width, screen)
    if (child.props.position === 'absolute') continue
    along += isRow ? box.width : box.height
    height = isRow ? Math.max(height, box.height) : along
  }
  if (/^RNSScreen|^RCTScrollView/.test(name)) height = screen.height
  view.box = { x, y, width, height: typeof props.height === 'number' ? props.height : height }
  return view.box
}

/** Of screens that lie upon each other the last is seen, of tabs the active one. */
function seenIn({ name, children }: View) {
  if (name === 'RNSScreenStack') return children.filter((child) => child.name === 'RNSScreen').slice(-1)
  if (name === 'RNSScreenContainer') return children.filter(({ props }) => props.activityState === 2)
  return children
}

/** The views in view, each with those that hold it, the nearest first. */
function* walk(views: View[], holders: View[] = []): Generator<[View, ...View[]]> {
  for (const view of views) {
    if (view.props.display === 'none' || view.props.hidden) continue
    yield [view, ...holders]
    yield* walk(seenIn(view), [view, ...holders])
  }
}

export type Views = ReturnType<typeof makeViews>

/** Keeps the views that React makes, and passes events to them. */
export function makeViews(screen: Size, onMake: (name: string) => void, onDrawn: (shown: Shown) => void) {
  let views: View[] = []
  let send: (handle: unknown, event: string, body: object) => void
  const latest = new Map<number, View>()
  const drawn = new Set<number>()
  const kNowhere = { x: 0, y: 0, width: 0, height: 0 }

  const keep = (view: View) => {
    latest.set(view.tag, view)
    return view
  }
  const change = (
    view: View,
    { props = {}, children = view.children }: { props?: object; children?: View[] },
  ) => keep({ ...view, props: { ...view.props, ...props }, children: [...children] })

  const tell = (view: View, event: string, body = {}) =>
    send(view.handle, event, { target: view.tag, ...body })
  function tellOnce(view: View) {
    if (!drawn.has(view.tag)) {
      drawn.add(view.tag)
      if (view.props.onLayout) setTimeout(() => tell(view, 'topLayout', { layout: view.box }))
      if (view.name === 'RNSScreen') setTimeout(() => tell(view, 'topAppear'))
    }
    view.children.forEach(tellOnce)
  }

  const boxOf = ({ tag }: View) => latest.get(tag)?.box ?? kNowhere
  const places = {
    measure(view: View, answer: (...place: number[]) => void) {
      const { x, y, width, height } = boxOf(view)
      answer(x, y, width, height, x, y)
    },
    measureInWindow(view: View, answer: (...place: number[]) => void) {
      const { x, y, width, height } = boxOf(view)
      answer(x, y, width, height)
    },
    measureLayout(view: View, within: View, _: unknown, answer: (...place: number[]) => void) {
      const [{ x, y, width, height }, outer] = [boxOf(view), boxOf(within)]
      answer(x - outer.x, y - outer.y, width, height)
    },
    getBoundingClientRect(view: View) {
      const { x, y, width, height } = boxOf(view)
      return [x, y, width, height]
    },
  }

  /** What opened last lies above. */
  const find = (name: string, isWanted: (view: View) => boolean) =>
    [...walk(views)]
      .filter(([view]) => nameOf(view) === name)
      .map((line) => line.find(isWanted))
      .findLast(Boolean)

  return {
    places,
    /** As a screen reader does. */
    press(name: string) {
      const view = find(name, ({ props }) => props.onClick)
      if (view) tell(view, 'topClick')
    },
    type(name: string, text: string) {
      const view = find(name, (one) => one.name === 'AndroidTextInput')
      if (!view) return
      tell(view, 'topFocus')
      tell(view, 'topChange', { text, eventCount: 1 })
      tell(view, 'topBlur')
    },
    manager: {
      ...places,
      createNode(tag: number, name: string, _root: number, props: object, handle: unknown) {
        onMake(name)
        return keep({ tag, name, props: { ...props }, children: [], handle, box: kNowhere })
      },
      cloneNode: (view: View) => change(view, {}),
      cloneNodeWithNewChildren: (view: View, children: View[] = []) => change(view, { children }),
      cloneNodeWithNewProps: (view: View, props: object) => change(view, { props }),
      cloneNodeWithNewChildrenAndProps: (view: View, ...changes: [View[], object] | [object]) =>
        change(view, {
          props: changes.at(-1),
          children: changes.length > 1 ? (changes[0] as View[]) : [],
        }),
      createChildSet: () => [],
      appendChild(view: View, child: View) {
        view.children.push(child)
        return view
      },
      appendChildToSet: (set: View[], child: View) => set.push(child),
      completeRoot(_root: number, set: View[]) {
        views = set
        for (const view of views) layOut(view, 0, 0, screen.width, screen)
        views.forEach(tellOnce)
        const inView = [...walk(views)].map(([view]) => view)
        onDrawn({ texts: inView.filter(isText).map(textOf), names: inView.map(nameOf).filter(Boolean) })
      },
      registerEventHandler(handler: typeof send) {
        send = handler
      },
      dispatchCommand() {},
      setNativeProps() {},
      unstable_DefaultEventPriority: 32,
      unstable_DiscreteEventPriority: 2,
      unstable_ContinuousEventPriority: 8,
      unstable_IdleEventPriority: 268435456,
      unstable_getCurrentEventPriority: () => 32,
    },
  }
}
