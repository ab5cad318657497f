import { type RefObject, useEffect, useRef } from 'react'
import type { UsePressGuard } from './types'

const kClickDelay = 50

/** With a mouse a click follows the drag: it must not press the row. */
export const usePressGuard: UsePressGuard = (frame) => {
  const held = useRef(false)
  useEffect(() => {
    const node = frame.current as unknown as HTMLElement
    const onClick = (event: Event) => held.current && event.stopPropagation()
    node.addEventListener('click', onClick, true)
    // The row takes a while to come to rest. What it uncovers can be pressed before that.
    const onPointerUp = () => held.current && releaseSoon(held)
    window.addEventListener('pointerup', onPointerUp, true)
    return () => {
      node.removeEventListener('click', onClick, true)
      window.removeEventListener('pointerup', onPointerUp, true)
    }
  }, [frame])
  return {
    hold: () => {
      held.current = true
    },
    release: () => releaseSoon(held),
  }
}

function releaseSoon(held: RefObject<boolean>) {
  setTimeout(() => {
    held.current = false
  }, kClickDelay)
}
