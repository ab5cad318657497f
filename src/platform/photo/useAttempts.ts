import { useEffect, useState } from 'react'

const kRetries = 4
const kRetryDelay = 1000

/** Counts the attempts to load a photo: after a failure the next one is due a second later, four times over. */
export function useAttempts(uri: string, onError?: () => void) {
  const [last, setLast] = useState({ uri, attempt: 0, hasFailed: false })
  // Lists use their tiles again for other photos.
  const { attempt, hasFailed } = last.uri === uri ? last : { attempt: 0, hasFailed: false }

  useEffect(() => {
    if (!hasFailed || attempt === kRetries) return
    const timer = setTimeout(() => setLast({ uri, attempt: attempt + 1, hasFailed: false }), kRetryDelay)
    return () => clearTimeout(timer)
  }, [uri, attempt, hasFailed])

  const fail = () => {
    setLast({ uri, attempt, hasFailed: true })
    onError?.()
  }
  return { attempt, fail }
}
