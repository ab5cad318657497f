import { reportError } from './errors'
import { isEqual } from './isEqual'

/**
 * Makes writes of one kind. One whose answer did not come may have happened, or may happen yet, so what the service
 * holds decides: right after the failure, and again before the next write. `find` reads that and gives what `send`
 * would have given, or nothing when there is none of it. A failure that `isRefusal` knows needs no second look.
 *
 * Where `find` can only tell that something was sent, and not what, `entry` is what is sent: once it has been changed, it
 * is sent in any case.
 */
export function createWriter(isRefusal: (failure: unknown) => boolean = () => false) {
  /** The entries that were sent and not answered */
  let inDoubt: unknown[] = []

  return async function write<T>(
    send: () => Promise<T>,
    find: () => Promise<T | undefined>,
    entry?: unknown,
  ): Promise<T> {
    const isFindable = () => inDoubt.every((sent) => isEqual(sent, entry))
    const earlier = inDoubt.length > 0 && isFindable() ? await find() : undefined
    if (earlier !== undefined) {
      inDoubt = []
      return earlier
    }
    try {
      const result = await send()
      inDoubt = []
      return result
    } catch (failure) {
      if (isRefusal(failure)) throw failure
      inDoubt.push(entry)
      const found = isFindable() ? await find().catch(reportError) : undefined
      if (found === undefined) throw failure
      inDoubt = []
      return found
    }
  }
}
