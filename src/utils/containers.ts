import { plainStorage } from '@/platform/storage'
import { KvoError } from '@/types'
import { createQueue } from './async'
import { reportError } from './errors'
import { packContainer, storageEnvironment, unpackContainerStr } from './storageContainer'

export enum ContainerKeys {
  AlertDealsEmail = 'alertDealsEmail',
  TrackingTransparencySeen = 'TrackingTransparencySeen',
  RecentlyViewed = 'recentlyViewed',
  SearchHistory = 'searchHistory',
  DismissedDiscoverQuiz = 'dismissedDiscoverQuiz',
  DismissedHomeDiscoverMessage = 'dismissedHomeDiscoverMessage',
  DismissedDiscoverFeedMessage = 'dismissedDiscoverFeedMessage',
  DismissedNotifyIncentive = 'dismissedNotifyIncentive',
  DismissedRewardBanner = 'dismissedRewardBanner',
  DismissedOneTimeAnnouncement = 'dismissedOneTimeAnnouncement',
  HasSeenFindSimilarHint = 'findSimilarHint',
  HasSeenHomeDiscoverMessage = 'hasSeenHomeDiscoverMessage',
  HasSeenShoppingAssistantHint = 'shoppingAssistantHint',
  NavigationState = 'navigationState',
  NostoCustomerId = 'nostoCustomerId',
  IsNewSession = 'isNewSession',
  QuizResult = 'quizResult',
  UnsentQuizResults = 'unsentQuizResults',
  MemberQuizResult = 'memberQuizResult',
  ShoppingAssistantNextHint = 'shoppingAssistantNextHint',
}

/** Of the containers that are past their first version */
const containerVersions: Partial<Record<ContainerKeys, number>> = { [ContainerKeys.NostoCustomerId]: 2 }

const currentVersion = (key: ContainerKeys) => containerVersions[key] ?? 1

/** The name of an entry in the device's store, which keeps environments and versions apart. */
export function resolveContainerKey(key: ContainerKeys, version = currentVersion(key)) {
  const current = currentVersion(key)
  if (version < 1 || version > current) {
    throw new Error(`Container version for '${key}' must be in range '1 ... ${current}'.`)
  }
  return `${storageEnvironment()}/${key}/${version}`
}

/** The stored value; nothing for entries that are not ours. Rejects only when the store cannot be read. */
export async function getStorageItem<T>(key: ContainerKeys): Promise<T | undefined> {
  const text = await plainStorage.get(resolveContainerKey(key))
  return text ? unpackContainerStr<T>(text, reportError) : undefined
}

/** Stores a value, or removes the entry when there is none. Never rejects: false tells of a failure. */
export async function setStorageItem(key: ContainerKeys, value?: unknown): Promise<boolean> {
  try {
    const name = resolveContainerKey(key)
    if (value === undefined) await plainStorage.remove(name)
    else await plainStorage.set(name, JSON.stringify(packContainer(value)))
    return true
  } catch (cause) {
    reportError(new KvoError('setStorageItem', { cause, extras: { key, typeOfValue: typeof value } }))
    return false
  }
}

export const deleteStorageItem = async (key: ContainerKeys, version?: number) =>
  plainStorage.remove(resolveContainerKey(key, version))

const queues = new Map<ContainerKeys, ReturnType<typeof createQueue>>()

/** Runs changes of one entry one after the other, so that none is lost to another. */
export function queueStorageChange<T>(key: ContainerKeys, change: () => Promise<T>): Promise<T> {
  const queue = queues.get(key) ?? createQueue()
  queues.set(key, queue)
  return queue(change)
}
