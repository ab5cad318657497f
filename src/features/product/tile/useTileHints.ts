import { useEffect, useEffectEvent, useState } from 'react'
import { StoreFlag, setStoreFlag } from '@/store/flags/flagsSlice'
import { useAppStore } from '@/store/store'

const { SAW_PLP_FIND_SIMILAR_HINT, SAW_PLP_PEEK } = StoreFlag

/**
 * Two hints play once in a run of the app, on the first tile of a listing: its pictures move aside to tell that there are
 * more, and on a later first tile the button for similar products says what it does.
 */
export function useTileHints(isFirst: boolean, hasMorePictures: boolean) {
  const store = useAppStore()
  const hasSeen = (flag: StoreFlag) => store.getState().flags.state[flag]
  const [peeks, setPeeks] = useState(false)

  const startPeek = useEffectEvent(() => {
    if (hasSeen(SAW_PLP_PEEK)) return
    setStoreFlag(store.dispatch, SAW_PLP_PEEK, true)
    setPeeks(true)
  })
  useEffect(() => {
    if (!isFirst || !hasMorePictures) return undefined
    startPeek()
    return () => setPeeks(false)
  }, [isFirst, hasMorePictures])

  return {
    peeks,
    // Asked before the first peek of this very tile is marked.
    checkShouldAnimate: async () => isFirst && hasSeen(SAW_PLP_PEEK) && !hasSeen(SAW_PLP_FIND_SIMILAR_HINT),
    onDidAnimateHint: () => setStoreFlag(store.dispatch, SAW_PLP_FIND_SIMILAR_HINT, true),
  }
}
