import { type ComponentRef, useRef } from 'react'
import type { ScrollView } from 'react-native'
import { timing } from '@/theme'
import { useDebounceCallback } from '@/utils/useDebounceCallback'

/** Of what was there before, so much stays in view above a new exchange. */
const kOverlap = 80

/** Keeps the wait for a reply in view, and then the beginning of the reply instead of its end. */
export function useConversationScroll(exchanges: number, loading: boolean) {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null)
  const offset = useRef(0)
  // A reply grows in several steps while its parts are measured: only the last one is the new end.
  const keepEnd = useDebounceCallback(
    (height: number) => {
      offset.current = height - kOverlap
    },
    [],
    timing.medium,
  )

  const onContentSizeChange = (_width: number, height: number) => {
    if (loading) return scrollRef.current?.scrollToEnd({ animated: true })
    if (exchanges > 1) scrollRef.current?.scrollTo({ y: offset.current, animated: true })
    keepEnd(height)
  }
  return [scrollRef, onContentSizeChange] as const
}
