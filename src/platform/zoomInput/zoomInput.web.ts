import type { ListenToZoomInput } from './types'

const kWheelSpeed = 0.005

export const listenToZoomInput: ListenToZoomInput = ({ onWheel, onKey }) => {
  const wheel = (event: WheelEvent) => {
    if (!onWheel || Math.abs(event.deltaX) > Math.abs(event.deltaY)) return // sideways it turns pages
    event.preventDefault() // else the browser scrolls, or zooms its own page
    onWheel(-event.deltaY * kWheelSpeed, {
      x: event.clientX - document.body.getBoundingClientRect().left,
      y: event.clientY,
    })
  }
  const keyDown = (event: KeyboardEvent) => {
    if (!event.ctrlKey && !event.metaKey && !event.altKey) onKey?.(event.key)
  }
  window.addEventListener('wheel', wheel, { passive: false })
  window.addEventListener('keydown', keyDown)
  return () => {
    window.removeEventListener('wheel', wheel)
    window.removeEventListener('keydown', keyDown)
  }
}
