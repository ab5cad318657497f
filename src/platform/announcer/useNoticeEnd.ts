import { useEffect, useEffectEvent } from 'react'
import { timing } from '@/theme/layout'
import { announcer } from './announcer'

/**
 * Ends what is shown for a moment: 3 seconds after it has come, or later where the phone's owner needs longer to read
 * and to press. Each new notice has the whole time.
 */
export function useNoticeEnd(notice: unknown, onEnd: () => void, usual = timing.longest) {
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    if (!notice) return
    let timer: ReturnType<typeof setTimeout> | undefined
    let isOver = false
    announcer.askTimeToRead(usual).then((time) => {
      if (!isOver) timer = setTimeout(() => end(), time)
    })
    return () => {
      isOver = true
      clearTimeout(timer)
    }
  }, [notice, usual])
}
