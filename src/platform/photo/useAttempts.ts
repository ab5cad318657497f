import { useEffect, useState } from 'react'

const kRetries = 4
const kRetryDelay = 1000

type Attempt = { uri: string; attempt: number; retries: number; hasFailed: boolean }

const beginAnew = (last: Attempt): Attempt => ({
  ...last,
  attempt: last.attempt + 1,
  retries: 0,
  hasFailed: false,
})
const tryAgain = (last: Attempt): Attempt => ({ ...beginAnew(last), retries: last.retries + 1 })

/** Of the photos that nobody asks for any more: the ways to begin anew */
const lost = new Set<() => void>()

/** To be called when photos that did not come may be there again. */
export function retryPhotos() {
  for (const retry of [...lost]) retry()
}

/**
 * Counts the attempts to load a photo: after a failure the next one is due a second later, four times over. Then the
 * photo is lost until `retry` or `retryPhotos` is called.
 */
export function useAttempts(uri: string, onError?: () => void) {
  const [last, setLast] = useState<Attempt>({ uri, attempt: 0, retries: 0, hasFailed: false })
  // Lists use their tiles again for other photos.
  const now = last.uri === uri ? last : { uri, attempt: 0, retries: 0, hasFailed: false }
  const { hasFailed } = now
  const isLost = hasFailed && now.retries === kRetries

  useEffect(() => {
    if (!hasFailed) return
    if (isLost) {
      const retry = () => setLast(beginAnew)
      lost.add(retry)
      return () => void lost.delete(retry)
    }
    const timer = setTimeout(setLast, kRetryDelay, tryAgain)
    return () => clearTimeout(timer)
  }, [hasFailed, isLost])

  const fail = () => {
    setLast({ ...now, hasFailed: true })
    onError?.()
  }
  return { attempt: now.attempt, fail, isLost, retry: () => setLast(beginAnew) }
}
