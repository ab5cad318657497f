import { useEffect, useState } from 'react'

type Options = {
  /** Makes a waiting call at once where it would be dropped. */
  neverDrop?: boolean
}

function createDebounce<Args extends unknown[]>() {
  let timer: ReturnType<typeof setTimeout> | undefined
  let waiting: (() => void) | undefined
  let callback: ((...args: Args) => unknown) | undefined

  const cancel = () => {
    clearTimeout(timer)
    waiting = undefined
  }
  const flush = () => {
    const call = waiting
    cancel()
    call?.()
  }
  const schedule = (wait: number, args: Args) => {
    cancel()
    waiting = () => callback?.(...args)
    timer = setTimeout(flush, wait)
  }
  const use = (next: typeof callback) => {
    callback = next
  }
  return { cancel, flush, schedule, use }
}

/**
 * Calls `callback` once, `wait` ms after the last of several calls and with the arguments of that one. A waiting call is
 * dropped when the dependencies change or its owner goes away.
 */
export function useDebounceCallback<Args extends unknown[]>(
  callback: (...args: Args) => unknown,
  dependencies: readonly unknown[] = [],
  wait = 0,
  { neverDrop }: Options = {},
) {
  const [debounce] = useState(createDebounce<Args>)
  useEffect(() => debounce.use(callback))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what a waiting call depends on
  useEffect(() => (neverDrop ? debounce.flush : debounce.cancel), [wait, ...dependencies])
  return Object.assign((...args: Args) => debounce.schedule(wait, args), { cancel: debounce.cancel })
}
