import { useSyncExternalStore } from 'react'
import { createQueue, noop } from '../async'
import { createNewest } from './newest'

/**
 * The order of the requests of one record: writes follow each other, a reading waits for them, and one that a write has
 * overtaken is made anew. So no answer brings back what was there before a write.
 */
function createTurns(onChange: (isAtRest: boolean) => void) {
  const inTurn = createQueue()
  const readings = createNewest()
  let changes = 0
  const running = { read: 0, write: 0 }
  async function run<T>(kind: keyof typeof running, work: () => Promise<T>): Promise<T> {
    running[kind] += 1
    onChange(false)
    try {
      return await work()
    } finally {
      running[kind] -= 1
      onChange(running.read + running.write === 0)
    }
  }
  return {
    read: <T>(request: () => Promise<T>): Promise<T> =>
      run('read', async () => {
        const isNewest = readings.start()
        for (;;) {
          await inTurn(async () => noop())
          const before = changes
          const answer = await request()
          if (before === changes || !isNewest()) return answer
        }
      }),
    write: <T>(request: () => Promise<T>): Promise<T> =>
      run('write', () =>
        inTurn(() => {
          changes += 1
          return request()
        }),
      ),
    isChanging: () => running.write > 0,
    /** The record was changed elsewhere: no reading that has begun counts. */
    expire() {
      changes += 1
    },
  }
}

const turns = new Map<string, ReturnType<typeof createTurns>>()
const listeners = new Set<() => void>()

/** The same for all who name the same record, as long as there is anything to put in order. */
export function turnsOf(record: readonly unknown[]) {
  const name = JSON.stringify(record)
  const onChange = (isAtRest: boolean) => {
    if (isAtRest) turns.delete(name)
    for (const listener of listeners) listener()
  }
  const known = turns.get(name) ?? createTurns(onChange)
  turns.set(name, known)
  return known
}

/** A write is on its way, whoever has asked for it. */
export const isChanging = (record: readonly unknown[]) =>
  turns.get(JSON.stringify(record))?.isChanging() ?? false

const listen = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

export const useIsChanging = (record: readonly unknown[]) =>
  useSyncExternalStore(listen, () => isChanging(record))
