import { createContext } from 'react'
import { shopifyDataSource } from '@/services/shopify'
import type { AddressRecord } from '@/types'
import { useAPIResultState } from '@/utils/results'

export type AddressBookState = {
  /** Absent until the list was loaded; writes show in it only after a `refresh`. */
  addresses?: AddressRecord[]
  /** Why the list could not be loaded */
  error?: unknown
  /** Any of the operations is running. */
  loading: boolean
  refresh(): Promise<AddressRecord[]>
  create(address: Omit<AddressRecord, 'id'>): Promise<AddressRecord>
  update(address: AddressRecord): Promise<AddressRecord>
  /** False when the service refuses. */
  delete(id: string): Promise<boolean>
}

const notInitialized = () => Promise.reject('AddressContext not initialized')

export const AddressesContext = createContext<AddressBookState>({
  loading: false,
  refresh: notInitialized,
  create: notInitialized,
  update: notInitialized,
  delete: notInitialized,
})

/** The customer's saved addresses, for one screen or modal. They are not kept in the store. */
export function useAccountAddresses(): AddressBookState {
  const [list, runList] = useAPIResultState<AddressRecord[]>()
  const [saving, runSave] = useAPIResultState<AddressRecord>()
  const [deletion, runDelete] = useAPIResultState<boolean>()
  return {
    addresses: list.value,
    error: list.error,
    loading: list.loading || saving.loading || deletion.loading,
    refresh: () => runList(shopifyDataSource.fetchSavedAddresses()),
    create: (address) => runSave(shopifyDataSource.addSavedAddress(address)),
    update: (address) => runSave(shopifyDataSource.editSavedAddress(address)),
    delete: (id) => runDelete(shopifyDataSource.deleteSavedAddress(id)),
  }
}
