import { reportError } from './errors'

/**
 * Makes writes of one kind. One whose answer did not come may have happened, or may happen yet, so what the service
 * holds decides: right after the failure, and again before the next write. `find` reads that and gives what `send`
 * would have given, or nothing when there is none of it. A failure that `isRefusal` knows needs no second look.
 */
export function createWriter(isRefusal: (failure: unknown) => boolean = () => false) {
  let isInDoubt = false

  return async function write<T>(send: () => Promise<T>, find: () => Promise<T | undefined>): Promise<T> {
    const earlier = isInDoubt ? await find() : undefined
    if (earlier !== undefined) {
      isInDoubt = false
      return earlier
    }
    try {
      const result = await send()
      isInDoubt = false
      return result
    } catch (failure) {
      if (isRefusal(failure)) throw failure
      isInDoubt = true
      const found = await find().catch(reportError)
      if (found === undefined) throw failure
      isInDoubt = false
      return found
    }
  }
}
