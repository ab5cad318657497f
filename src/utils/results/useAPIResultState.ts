import { type SetStateAction, useState } from 'react'
import { createNewest } from './newest'
import { type APIResult, createEmptyAPIResult } from './results'

/** A quiet run changes nothing but the value, when that has come. */
type Run<T> = (pending: Promise<T>, isQuiet?: boolean) => Promise<T>
type Set<T> = (value: SetStateAction<T | undefined>) => void

/** An `APIResult` as a component's own state. Of overlapping runs only the newest one sets it. */
export function useAPIResultState<T>(initial?: APIResult<T>): [APIResult<T>, Run<T>, Set<T>] {
  const [result, setResult] = useState<APIResult<T>>(initial ?? createEmptyAPIResult<T>())

  // Made once, so that they can be handed on without causing runs of their own.
  const [{ run, set }] = useState(() => {
    const newest = createNewest()
    return {
      async run(pending: Promise<T>, isQuiet = false) {
        const isNewest = newest.start()
        if (!isQuiet) setResult(({ value }) => ({ loading: true, value }))
        try {
          const value = await pending
          if (isNewest()) setResult({ loading: false, value })
          return value
        } catch (error) {
          if (isNewest() && !isQuiet) setResult(({ value }) => ({ loading: false, error, value }))
          throw error
        }
      },
      set(value: SetStateAction<T | undefined>) {
        newest.start()
        setResult((former) => ({
          loading: false,
          value: value instanceof Function ? value(former.value) : value,
        }))
      },
    }
  })

  return [result, run, set]
}
