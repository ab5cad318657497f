import { isFailure, reportError } from '../errors'
import { createNewest } from './newest'

/** A quiet reading tells of nothing but a new answer. Of overlapping ones, only the newest has a say. */
export type Read<T> = (isQuiet: boolean, isNewest: () => boolean) => Promise<T>

/** How long a customer's things count as fresh (ms): they may change them on another device. */
export const kOwnFreshFor = 600_000

/**
 * Remembers how something is read and how that went, so that it can be read again by itself: when it has failed, or when
 * it is older than `freshFor`.
 */
export function createReading(freshFor = Number.POSITIVE_INFINITY) {
  const runs = createNewest()
  let last: Read<unknown> | undefined
  let state: 'running' | 'done' | 'failed' | undefined
  let hasValue = false
  let readAt = 0

  async function run<T>(read: Read<T>, isQuiet = false): Promise<T> {
    const isNewest = runs.start()
    last = read
    state = 'running'
    const end = (outcome: typeof state) => {
      if (!isNewest()) return
      state = outcome
      hasValue ||= outcome === 'done'
      readAt = Date.now()
    }
    try {
      const value = await read(isQuiet, isNewest)
      end('done')
      return value
    } catch (error) {
      end(isFailure(error) ? 'failed' : 'done')
      throw error
    }
  }

  return {
    run,
    forget() {
      runs.start()
      last = undefined
      hasValue = false
    },
    /** Reads again where that is due. Nobody waits for it: what is there stays as it is meanwhile. */
    async renew() {
      const hasGrownOld = state === 'done' && Date.now() - readAt >= freshFor
      if (last && (state === 'failed' || hasGrownOld)) await run(last, hasValue).catch(reportError)
    },
  }
}

export type Reading = ReturnType<typeof createReading>
type Renewable = { renew(): Promise<unknown> }

const readings = new Set<Renewable>()

/** Has it read again when the app comes back to the front or the connection returns, until the given function is called. */
export function keepFresh(reading: Renewable) {
  readings.add(reading)
  return () => {
    readings.delete(reading)
  }
}

export const renewReadings = () => Promise.all([...readings].map((reading) => reading.renew()))
