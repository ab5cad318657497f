import { createContext } from 'react'
import { isShopifyError, shopifyDataSource } from '@/services/shopify'
import type { AddressRecord } from '@/types'
import { isEqual } from '@/utils/isEqual'
import { kOwnFreshFor, useAPIResultState, useReading } from '@/utils/results'
import { createWriter } from '@/utils/writer'
import { type AddressEntry, addressFormValues } from './addressFormSchema'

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

const write = createWriter(isShopifyError)

// The service writes states and phone numbers in its own way, as the form reads them.
const isSame = (one: AddressEntry, other: AddressEntry) =>
  isEqual({ ...addressFormValues(one), preferred: false }, { ...addressFormValues(other), preferred: false })

/** What the service holds of an address that it was sent. */
async function findSaved(sent: AddressEntry): Promise<AddressRecord | undefined> {
  const addresses = await shopifyDataSource.fetchSavedAddresses()
  const saved = addresses.find((address) => isSame(address, sent) && (!sent.id || sent.id === address.id))
  // The wish to make it the default one follows in a request of its own.
  return saved && sent.preferred && !saved.preferred
    ? shopifyDataSource.editSavedAddress({ ...saved, preferred: true })
    : saved
}

async function isGone(id: string): Promise<true | undefined> {
  const saved = await shopifyDataSource.fetchSavedAddresses()
  return saved.every((address) => address.id !== id) || undefined
}

/** The customer's saved addresses, for one screen or modal. They are not kept in the store. */
export function useAccountAddresses(): AddressBookState {
  const [list, readList] = useReading<AddressRecord[]>({ freshFor: kOwnFreshFor })
  const [saving, runSave] = useAPIResultState<AddressRecord>()
  const [deletion, runDelete] = useAPIResultState<boolean>()
  return {
    addresses: list.value,
    error: list.error,
    loading: list.loading || saving.loading || deletion.loading,
    refresh: () => readList(() => shopifyDataSource.fetchSavedAddresses()),
    create: (address) =>
      runSave(
        write(
          () => shopifyDataSource.addSavedAddress(address),
          () => findSaved(address),
        ),
      ),
    update: (address) =>
      runSave(
        write(
          () => shopifyDataSource.editSavedAddress(address),
          () => findSaved(address),
        ),
      ),
    delete: (id) =>
      runDelete(
        write(
          () => shopifyDataSource.deleteSavedAddress(id),
          () => isGone(id),
        ),
      ),
  }
}
