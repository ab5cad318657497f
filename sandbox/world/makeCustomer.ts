/*
 * Completes sparse customer entries with defaults, and turns full customers back into entries. The
 * two directions let a change be laid over an existing customer as an entry and then completed
 * again.
 */
import type { Address, Ambassador, Customer } from '../types.ts'

export type CustomerEntry = Partial<Omit<Customer, 'addresses' | 'favorites' | 'ambassador'>> & {
  id: number
  addresses?: Partial<Address>[]
  favorites?: { products?: number[]; brands?: string[]; saved?: number[] }
  ambassador?: Partial<Ambassador> | null
}

/**
 * The entry is spread over the plain defaults, so an explicit null such as `emails: null`
 * survives. Names, addresses, favorites and ambassador come after it because they need converting.
 */
export function makeCustomer(entry: CustomerEntry, now: Date): Customer {
  const { id, firstName = 'Customer', lastName = '' } = entry
  const added = <Id>(ids: Id[] = []) => ids.map((item) => ({ id: item, at: now.toISOString() }))
  // Address ids derive from the customer: the first address of 7002 gets 700201, unless it brings
  // an id of its own.
  return {
    email: `customer${id}@shop.test`,
    password: 'Passw0rd1',
    member: true,
    optedOut: false,
    points: 0,
    tier: 'zrl_silver',
    expirations: [],
    done: ['created_an_account', 'mobile_app_login'],
    events: [],
    emails: { campaigns: false, dailyFinds: false, surveys: false, liveStreams: false },
    push: [],
    style: [],
    ...entry,
    firstName,
    lastName,
    addresses: (entry.addresses ?? []).map((address, index) => ({
      id: id * 100 + index + 1,
      firstName,
      lastName,
      address1: '1 Main Street',
      city: 'Dallas',
      province: 'TX',
      zip: '75201',
      preferred: false,
      ...address,
    })),
    favorites: {
      products: added(entry.favorites?.products),
      brands: added(entry.favorites?.brands),
      saved: added(entry.favorites?.saved),
    },
    ambassador: entry.ambassador ? makeAmbassador(entry.ambassador) : null,
  }
}

export const makeAmbassador = (entry: Partial<Ambassador>): Ambassador => ({
  terms: true,
  socialLinks: [],
  balance: 0,
  storefront: false,
  commissions: [],
  payments: [],
  ...entry,
})

/** The same customer in the form that entries have. */
export function customerEntry({ favorites, ...customer }: Customer): CustomerEntry {
  // The times at which favorites were added are lost here, and `makeCustomer` stamps new ones.
  // `mergeCustomer` puts the old ones back where it must.
  return {
    ...customer,
    favorites: {
      products: favorites.products.map((item) => item.id),
      brands: favorites.brands.map((item) => item.id),
      saved: favorites.saved.map((item) => item.id),
    },
  }
}
