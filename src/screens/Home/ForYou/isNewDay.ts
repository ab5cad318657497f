import { endOfDay } from 'date-fns/endOfDay'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'

/** True for the first one who asks on a day of the device's calendar. */
export async function isNewDay() {
  const now = new Date()
  const stored = await getStorageItem<{ expiresAt: string }>(ContainerKeys.IsNewSession)
  if (stored && new Date(stored.expiresAt) >= now) return false
  await setStorageItem(ContainerKeys.IsNewSession, { expiresAt: endOfDay(now) })
  return true
}
