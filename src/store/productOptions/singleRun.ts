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
