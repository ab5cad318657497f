import { useEffect, useEffectEvent } from 'react'

/** Runs at the start and whenever the value is another one. */
export function useOnChange(callback: () => unknown, value: unknown) {
  const onChange = useEffectEvent((_value: unknown) => {
    callback()
  })
  useEffect(() => onChange(value), [value])
}
