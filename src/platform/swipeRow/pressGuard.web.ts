import { useEffect, useRef } from 'react'
import type { UsePressGuard } from './types'

const kClickDelay = 50

/** With a mouse a click follows the drag: it must not press the row. */
export const usePressGuard: UsePressGuard = (frame) => {
  const held = useRef(false)
  useEffect(() => {
    const node = frame.current as unknown as HTMLElement
    const onClick = (event: Event) => held.current && event.stopPropagation()
    node.addEventListener('click', onClick, true)
    return () => node.removeEventListener('click', onClick, true)
  }, [frame])
  return {
    hold: () => {
      held.current = true
    },
    release: () => {
      setTimeout(() => {
        held.current = false
      }, kClickDelay)
    },
  }
}
