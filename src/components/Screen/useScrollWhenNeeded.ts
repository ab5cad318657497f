import { useState } from 'react'

/** By how many points, or else to which part of the view, the content must be shorter. */
export type FitThreshold = { percent?: number; point?: number }

export function useScrollWhenNeeded({ percent = 0.92, point = 0 }: FitThreshold = {}) {
  const [viewHeight, setViewHeight] = useState<number>()
  const [contentHeight, setContentHeight] = useState<number>()
  const isMeasured = viewHeight !== undefined && contentHeight !== undefined
  const fits = isMeasured && contentHeight < (point !== 0 ? viewHeight - point : viewHeight * percent)
  return { fits, setViewHeight, setContentHeight }
}
