export const delay = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds)
  })

/** As `pending`, but it rejects once the time is up. */
export async function inTime<T>(pending: Promise<T>, milliseconds: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No answer within ${milliseconds} ms`)), milliseconds)
  })
  try {
    return await Promise.race([pending, late])
  } finally {
    clearTimeout(timer)
  }
}

/** Resolves as `pending` does, or with nothing once the time is up. It never rejects. */
export const atMost = <T>(pending: Promise<T>, milliseconds: number): Promise<T | undefined> =>
  inTime(pending, milliseconds).catch(() => undefined)

/** Runs what it is given one after the other, whether the one before succeeded or failed. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve()
  return <T>(work: () => Promise<T>): Promise<T> => {
    const next = last.then(work, work)
    last = next.catch(() => undefined)
    return next
  }
}

type Work = () => Promise<void> | undefined

/** Runs one piece of work at a time. While it lasts, further ones are dropped, not queued. */
export function createSingleRun() {
  let isRunning = false
  return (work: Work): Promise<void> | undefined => {
    if (isRunning) return undefined
    const running = work()
    if (!running) return undefined
    isRunning = true
    return running.finally(() => {
      isRunning = false
    })
  }
}

export type SingleRun = ReturnType<typeof createSingleRun>

export const noop = () => undefined

let ids = 0
export const uniqueId = (prefix = '') => {
  ids += 1
  return `${prefix}${ids}`
}
