import { useState } from 'react'
import { noop } from '@/utils/async'
import { ContainerKeys, queueStorageChange } from '@/utils/containers'
import {
  addToSearchHistory,
  getSearchHistory,
  removeFromSearchHistory,
  type SearchHistoryEntry,
  setSearchHistory,
} from '@/utils/searchHistory'

/** The stored searches as a component's state. */
export function useSearchHistory() {
  const [history, setHistory] = useState<SearchHistoryEntry[]>([])
  return {
    history,
    /** What cannot be read leaves the list as it was. */
    loadHistoryToState: () => getSearchHistory().then(setHistory, noop),
    addToHistory: async (entry: SearchHistoryEntry) => setHistory(await addToSearchHistory(entry)),
    removeFromHistory: async (entry: SearchHistoryEntry) => setHistory(await removeFromSearchHistory(entry)),
    async clearHistory() {
      setHistory([])
      await queueStorageChange(ContainerKeys.SearchHistory, () => setSearchHistory([]))
    },
  }
}
