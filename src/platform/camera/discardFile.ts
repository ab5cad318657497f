import { deleteAsync } from 'expo-file-system/legacy'

/** What cannot be deleted is left to the system, which empties the cache when it needs the room. */
export const discardFile = (address: string) => {
  deleteAsync(address, { idempotent: true }).catch(() => undefined)
}
