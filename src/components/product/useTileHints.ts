import { useEffect, useEffectEvent, useState } from 'react'
import { useStore } from 'react-redux'
import { StoreFlag, setStoreFlag } from '@/store/flags/flagsSlice'
import type { RootState } from '@/store/rootReducer'

/**
 * Two hints play once in a run of the app, on the first tile of a listing: its pictures move aside to tell that there are
 * more, and on a later first tile the button for similar products says what it does.
 */
export function useTileHints(isFirst: boolean, hasMorePictures: boolean) {
  const store = useStore<RootState>()
  // As it was when the tile came: a hint goes on although it counts as seen from its start.
  const [seen] = useState(() => store.getState().flags.state)
  const peeks = isFirst && hasMorePictures && !seen[StoreFlag.SAW_PLP_PEEK]
  const markPeek = useEffectEvent(() => setStoreFlag(store.dispatch, StoreFlag.SAW_PLP_PEEK, true))
  useEffect(() => {
    if (peeks) markPeek()
  }, [peeks])

  return {
    peeks,
    checkShouldAnimate: async () =>
      isFirst && seen[StoreFlag.SAW_PLP_PEEK] && !seen[StoreFlag.SAW_PLP_FIND_SIMILAR_HINT],
    onDidAnimateHint: () => setStoreFlag(store.dispatch, StoreFlag.SAW_PLP_FIND_SIMILAR_HINT, true),
  }
}
