import { createQueue, noop } from '../async'
import { createNewest } from './newest'

/**
 * The order of the requests of one record: writes follow each other, a reading waits for them, and one that a write has
 * overtaken is made anew. So no answer brings back what was there before a write.
 */
function createTurns() {
  const inTurn = createQueue()
  const readings = createNewest()
  let changes = 0
  let writes = 0
  return {
    async read<T>(request: () => Promise<T>): Promise<T> {
      const isNewest = readings.start()
      for (;;) {
        await inTurn(async () => noop())
        const before = changes
        const answer = await request()
        if (before === changes || !isNewest()) return answer
      }
    },
    write<T>(request: () => Promise<T>): Promise<T> {
      writes += 1
      return inTurn(() => {
        changes += 1
        return request()
      }).finally(() => {
        writes -= 1
      })
    },
    isChanging: () => writes > 0,
    /** The record was changed elsewhere: no reading that has begun counts. */
    expire() {
      changes += 1
    },
  }
}

const turns = new Map<string, ReturnType<typeof createTurns>>()

/** The same for all who name the same record. */
export function turnsOf(record: readonly unknown[]) {
  const name = JSON.stringify(record)
  const known = turns.get(name) ?? createTurns()
  turns.set(name, known)
  return known
}
