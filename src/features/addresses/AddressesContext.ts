import { createContext } from 'react'
import { isShopifyError, shopifyDataSource } from '@/services/shopify'
import { createCustomerWriter } from '@/store/customerAction'
import { useCustomerRecord, useIsCustomerRecordChanging, writeCustomerRecord } from '@/store/customerRecords'
import type { AddressRecord } from '@/types'
import { RequestCanceledError } from '@/utils/http'
import { isEqual } from '@/utils/isEqual'
import { whilePresent } from '@/utils/presence'
import { type RecordKey, useAPIResultState } from '@/utils/results'
import { type AddressEntry, addressFormValues } from './addressFormSchema'

export type AddressBookState = {
  /** Absent until the list was loaded */
  addresses?: AddressRecord[]
  /** Why the list could not be loaded */
  error?: unknown
  /** Any of the operations is running. */
  loading: boolean
  refresh(): Promise<AddressRecord[]>
  create(address: Omit<AddressRecord, 'id'>): Promise<AddressRecord>
  /** What differs from `shown` is changed, if that is given. All else stays as the service has it by then. */
  update(address: AddressRecord, shown?: AddressRecord): Promise<AddressRecord>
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

type Book = AddressRecord[] | undefined
const kBook: RecordKey<AddressRecord[]> = ['addresses']

const write = createCustomerWriter(isShopifyError)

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

/** A new address comes last, and a new default one takes the place of the former. */
function putAddress(book: Book, saved: AddressRecord): Book {
  const others = book?.map((address) => (saved.preferred ? { ...address, preferred: false } : address))
  if (!others?.some(({ id }) => id === saved.id)) return others && [...others, saved]
  return others.map((address) => (address.id === saved.id ? saved : address))
}

const save = (send: () => Promise<AddressRecord>, sent: AddressEntry) => write(send, () => findSaved(sent))

const create = (address: AddressEntry) =>
  writeCustomerRecord(
    kBook,
    () => save(() => shopifyDataSource.addSavedAddress(address), address),
    putAddress,
  )

function update(address: AddressRecord, shown?: AddressRecord) {
  const isChange = ([name, value]: [string, unknown]) => value !== shown?.[name as keyof AddressRecord]
  const changes = Object.fromEntries(Object.entries(address).filter(isChange))
  return writeCustomerRecord(
    kBook,
    async (book) => {
      const goOn = whilePresent()
      // A list that was left while it was changed is held no more, and the form may show what was there before.
      const held = shown && (book ?? (await shopifyDataSource.fetchSavedAddresses()))
      const sent = { ...address, ...held?.find(({ id }) => id === address.id), ...changes }
      return goOn(() => save(() => shopifyDataSource.editSavedAddress(sent), sent))
    },
    putAddress,
  )
}

const remove = (id: string) =>
  writeCustomerRecord(
    kBook,
    () =>
      write(
        () => shopifyDataSource.deleteSavedAddress(id),
        () => isGone(id),
      ),
    (book, isDone) => (isDone ? book?.filter((address) => address.id !== id) : book),
  )

/** An address is being saved or removed, perhaps by a form that was closed. */
export const useIsBookChanging = () => useIsCustomerRecordChanging(kBook)

/** The customer's saved addresses. They are read when `refresh` asks for it. */
export function useAccountAddresses(): AddressBookState {
  const [list, reload] = useCustomerRecord(kBook, () => shopifyDataSource.fetchSavedAddresses(), {
    isOnDemand: true,
  })
  const [saving, runSave] = useAPIResultState<AddressRecord>()
  const [deletion, runDelete] = useAPIResultState<boolean>()
  return {
    addresses: list.value,
    error: list.error,
    loading: list.loading || saving.loading || deletion.loading,
    async refresh() {
      const { value, error } = await reload()
      // Without either, nobody waits for the list any more.
      if (!value || error) throw error ?? new RequestCanceledError()
      return value
    },
    create: (address) => runSave(create(address)),
    update: (address, shown) => runSave(update(address, shown)),
    delete: (id) => runDelete(remove(id)),
  }
}
