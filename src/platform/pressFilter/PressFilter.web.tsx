import { useEffect, useEffectEvent } from 'react'
import type { PressFilterComponent } from './types'

/** In a browser controls are pressed by clicks, whatever made them. */
export const PressFilter: PressFilterComponent = ({ mayPress, children }) => {
  const check = useEffectEvent((event: MouseEvent) => {
    const { clientX: x, clientY: y, timeStamp: time, detail } = event
    // Clicks of keys and scripts have no count and no place.
    if (detail === 0 || mayPress({ x, y, time })) return
    event.preventDefault()
    event.stopPropagation()
  })
  useEffect(() => {
    const onClick = (event: MouseEvent) => check(event)
    window.addEventListener('click', onClick, { capture: true })
    return () => window.removeEventListener('click', onClick, { capture: true })
  }, [])
  return children
}
