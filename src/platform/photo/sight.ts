import { getAppSize } from '../appSize'
import type { WatchSight } from './types'

type View = Parameters<WatchSight>[0]

const kPause = 1000

const watches = new Map<View, { onSight: () => void; wasInView: boolean }>()
let timer: ReturnType<typeof setInterval> | undefined

function look() {
  const window = getAppSize()
  for (const [view, watch] of watches) {
    view.measureInWindow((x, y, width, height) => {
      const isInView = x < window.width && x + width > 0 && y < window.height && y + height > 0
      if (isInView && !watch.wasInView) watch.onSight()
      watch.wasInView = isInView
    })
  }
}

/** A phone does not tell what comes into view, so it is asked as long as somebody waits. */
export const watchSight: WatchSight = (view, onSight) => {
  watches.set(view, { onSight, wasInView: true })
  timer ??= setInterval(look, kPause)
  return () => {
    watches.delete(view)
    if (watches.size > 0) return
    clearInterval(timer)
    timer = undefined
  }
}
