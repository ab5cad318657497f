type Point = { x: number; y: number }

type MouseDrag = {
  /** Whether a press on this element, at this moment, may become a drag. */
  canStart?: (target: Element) => boolean
  /** Takes the way since the press; answers whether the drag goes on. */
  onMove: (way: Point, started: boolean) => boolean
  /** Speed in points per millisecond, over the last moments. */
  onEnd: (speed: Point) => void
}

const kSlop = 6

/**
 * Browser only: lets a mouse drag what fingers swipe. The click that follows a drag is swallowed, or it
 * would press what lies under the pointer.
 */
export function listenToMouseDrag(node: HTMLElement, { canStart, onMove, onEnd }: MouseDrag) {
  let stop: (() => void) | undefined

  const onPointerDown = (down: PointerEvent) => {
    if (down.pointerType !== 'mouse' || down.button !== 0 || canStart?.(down.target as Element) === false)
      return
    let dragging = false
    let last = { x: down.clientX, y: down.clientY, at: down.timeStamp }
    let speed = { x: 0, y: 0 }

    const onPointerMove = (move: PointerEvent) => {
      const way = { x: move.clientX - down.clientX, y: move.clientY - down.clientY }
      if (!dragging && Math.hypot(way.x, way.y) < kSlop) return
      if (!onMove(way, dragging)) {
        if (!dragging) stop?.()
        return
      }
      dragging = true
      window.getSelection()?.removeAllRanges()
      const time = Math.max(1, move.timeStamp - last.at)
      speed = { x: (move.clientX - last.x) / time, y: (move.clientY - last.y) / time }
      last = { x: move.clientX, y: move.clientY, at: move.timeStamp }
    }
    const onPointerUp = (up: PointerEvent) => {
      stop?.()
      if (!dragging) return
      swallowClick()
      onEnd(up.timeStamp - last.at > 100 ? { x: 0, y: 0 } : speed)
    }
    stop = () => {
      window.removeEventListener('pointermove', onPointerMove)
      window.removeEventListener('pointerup', onPointerUp)
      window.removeEventListener('pointercancel', onPointerUp)
    }
    window.addEventListener('pointermove', onPointerMove)
    window.addEventListener('pointerup', onPointerUp)
    window.addEventListener('pointercancel', onPointerUp)
  }
  // Pictures and links would otherwise be dragged out of the page.
  const onDragStart = (event: Event) => event.preventDefault()

  node.addEventListener('pointerdown', onPointerDown)
  node.addEventListener('dragstart', onDragStart)
  return () => {
    stop?.()
    node.removeEventListener('pointerdown', onPointerDown)
    node.removeEventListener('dragstart', onDragStart)
  }
}

function swallowClick() {
  const onClick = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  window.addEventListener('click', onClick, true)
  setTimeout(() => window.removeEventListener('click', onClick, true), 50)
}
