import { Config } from '@/config'

/** The form in which a value lies in the device's store. The mark tells our entries from others. */
export type StorageContainer<T = unknown> = { __sc: true; value: T }

export const packContainer = <T>(value: T): StorageContainer<T> => ({ __sc: true, value })

export const isStorageContainer = (entry: unknown): entry is StorageContainer =>
  Boolean((entry as Partial<StorageContainer> | null | undefined)?.__sc)

/** The value in a container's text; nothing for any other text. */
export function unpackContainerStr<T>(text: string, onUnreadable?: (error: unknown) => void): T | undefined {
  try {
    const entry: unknown = JSON.parse(text)
    return isStorageContainer(entry) ? (entry.value as T) : undefined
  } catch (error) {
    onUnreadable?.(error)
    return undefined
  }
}

/** Keeps the entries of several environments apart on one device. */
export const storageEnvironment = () => Config.envName || 'noenv'

/** Under these, early versions of the app stored bare values. */
export enum LegacyStorageKeys {
  AlertDealsEmail = 'alertDealsEmail',
  AppTrackingTransparencySeen = 'appTrackingTransparencySeen',
  SearchHistory = 'SEARCH_MODAL_HISTORY_KEY',
  RecentlyViewed = 'RECENTLY_VIEWED_ITEMS',
  NotifyBanner = 'notifyBanner',
}

export const resolveLegacyStorageKey = (key: string) => `${storageEnvironment()}_${key}`
