import { useState } from 'react'
import { createReading } from './readings'
import { useAPIResultState } from './useAPIResultState'
import { useRenewal } from './useRenewal'

type Options = {
  /** Something is going to be read at once. */
  loading?: boolean
  /** Milliseconds after which the answer is asked for again */
  freshFor?: number
}

/**
 * As `useAPIResultState`, for what is read from a service. `read` is given the way to read, not the answer on its way, and
 * reads again by itself when that has failed. `run` is there for writes that answer with the same.
 */
export function useReading<T>({ loading = false, freshFor }: Options = {}) {
  const [result, run, set] = useAPIResultState<T>({ loading })
  const [reading] = useState(() => createReading(freshFor))
  useRenewal(reading.renew)
  const [read] = useState(
    () => (request: () => Promise<T>) => reading.run((isQuiet) => run(request(), isQuiet)),
  )
  return [result, read, set, run] as const
}
