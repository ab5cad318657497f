import {
  ContainerKeys,
  deleteStorageItem,
  getStorageItem,
  queueStorageChange,
  setStorageItem,
} from '@/utils/containers'
import { reportError } from '@/utils/errors'
import type { LookupParams } from './LookupParams'

export type NostoUserRef = { id: string; type: LookupParams }

const kKey = ContainerKeys.NostoCustomerId

/** Keeps the visitor's id for the next start of the app. */
export class NostoStorage {
  /** Nothing when there is none, or none that can be read. */
  async getUserRef(): Promise<NostoUserRef | undefined> {
    try {
      const text = await getStorageItem<string>(kKey)
      return text ? JSON.parse(text) : undefined
    } catch (error) {
      reportError(error)
      return undefined
    }
  }

  setUserRef(ref: NostoUserRef) {
    return queueStorageChange(kKey, () => setStorageItem(kKey, JSON.stringify(ref)))
  }

  deleteUserRef() {
    return queueStorageChange(kKey, () => deleteStorageItem(kKey))
  }
}
