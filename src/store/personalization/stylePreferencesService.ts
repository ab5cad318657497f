import { partnerDataSource } from '@/services/partner'
import type { StylePreferenceEntry, StylePreferences } from '@/types'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { stylePreferences } from '@/utils/stylePreferences'

// A member's preferences live at the partner service, a guest's on the device.

export const getGuestQuizResult = async () =>
  (await getStorageItem<StylePreferenceEntry[]>(ContainerKeys.QuizResult)) ?? []

export const fetchShoppingStylePreferences = async (customerId?: string): Promise<StylePreferences> =>
  customerId
    ? partnerDataSource.fetchShoppingStylePreferences(customerId)
    : stylePreferences(await getGuestQuizResult())

export async function createShoppingStylePreferences(
  entries: StylePreferenceEntry[],
  customerId?: string,
): Promise<StylePreferences> {
  if (customerId) return partnerDataSource.createShoppingStylePreferences(customerId, entries)
  await setStorageItem(ContainerKeys.QuizResult, entries)
  return stylePreferences(entries)
}

export const updateShoppingStylePreferences = (entries: StylePreferenceEntry[], customerId: string) =>
  partnerDataSource.updateShoppingStylePreferences(customerId, entries)

/** The services know no deletion: no answers are an empty list of answers. */
export const resetShoppingStylePreferences = (customerId?: string) =>
  createShoppingStylePreferences([], customerId)
