import { useState } from 'react'

/**
 * A value that starts afresh whenever the owner hands in another one. It outlasts the owner taking its own away, as the
 * refinement bar does when it closes a sheet: the sheet still shows it while it slides out.
 */
export function useHandedIn<T>(given: T | undefined) {
  const [value, setValue] = useState(given)
  const [lastGiven, setLastGiven] = useState(given)
  if (given !== lastGiven) {
    setLastGiven(given)
    if (given !== undefined) setValue(given)
  }
  return [value, setValue] as const
}
