import { KvoError } from '@/types'
import { ContainerKeys, getStorageItem, queueStorageChange, setStorageItem } from './containers'
import { reportError } from './errors'

/** A search that can be repeated. */
export type SearchHistoryEntry = {
  title: string
  swatch?: { hexCode?: string; value?: string; title?: string }
  image?: { imagePreview?: unknown; base64Image?: string }
  query?: unknown
  type?: string
}

const kMaxEntries = 5

export async function getSearchHistory(): Promise<SearchHistoryEntry[]> {
  const stored = await getStorageItem<{ history?: SearchHistoryEntry[] }>(ContainerKeys.SearchHistory)
  return (stored?.history ?? []).slice(0, kMaxEntries)
}

export const setSearchHistory = (history: SearchHistoryEntry[]) =>
  setStorageItem(ContainerKeys.SearchHistory, { history })

/** What the stored entry says is compared, so that one with only a title equals all of that title. */
const isSameSearch = (stored: SearchHistoryEntry, entry: SearchHistoryEntry) =>
  stored.title === entry.title &&
  (!stored.swatch?.hexCode || stored.swatch.hexCode === entry.swatch?.hexCode) &&
  (!stored.swatch?.value || stored.swatch.value === entry.swatch?.value) &&
  (!stored.image?.base64Image || stored.image.base64Image === entry.image?.base64Image)

export const addToSearchHistory = (entry: SearchHistoryEntry): Promise<SearchHistoryEntry[]> =>
  queueStorageChange(ContainerKeys.SearchHistory, async () => {
    const history = await getSearchHistory()
    if (!entry.title) return history
    try {
      const known = history.findIndex((stored) => isSameSearch(stored, entry))
      const next = [entry, ...history.filter((_, index) => index !== known)].slice(0, kMaxEntries)
      await setSearchHistory(next)
      return next
    } catch (cause) {
      const { title, type } = entry
      reportError(new KvoError('addToSearchHistory', { cause, extras: { title, type } }))
      return history
    }
  })

export const removeFromSearchHistory = (entry: SearchHistoryEntry): Promise<SearchHistoryEntry[]> =>
  queueStorageChange(ContainerKeys.SearchHistory, async () => {
    const history = await getSearchHistory()
    const known = history.findIndex((stored) => isSameSearch(stored, entry))
    if (known < 0) return history
    const next = history.filter((_, index) => index !== known)
    await setSearchHistory(next)
    return next
  })
