import { lastingStorage, protectedStorage, type TextStore } from '@/platform/storage'
import type { CartLineRequest } from '@/types'

/** A token that a service gave out, and when it ends. */
export type StoredToken = { token: string; expiresAt: Date }
/** The signed-in customer's token at the commerce service */
export type StoredCustomerToken = StoredToken
/** The signed-in customer's token at the partner service */
export type ShopifyJwt = StoredToken & { customerId?: string }

/** Whose the stored cart is, unless it is a guest's: the last customer's who signed in, or an earlier one's. */
type CartTie = 'customer' | 'formerCustomer'

/** The lines of the cart as the service last gave them, and when (ms). Without an id they wait for a new cart. */
export type CartLines = { cartId?: string; lines: CartLineRequest[]; usedAt?: number }

/** The last visit to a checkout, from which an order may come. */
export type CheckoutVisit = {
  /** The carts that hold its goods: the one that was there, and any that has taken its place since */
  cartIds: string[]
  /** When the shopper left it (ms); nothing as long as its page is open, or when the app has ended with it */
  leftAt?: number
  /** The cart has outlasted the time in which an order could come. */
  isOver: boolean
  /** How many pieces of each variant lay in the cart */
  pieces: Record<string, number>
}

/** When adding a variant failed (ms), and how many pieces of it the shopper had before: by the variants' ids */
export type CartDoubts = Record<string, { at: number; seen: number }>

/** What a client keeps for the next start of the app. Stores of different prefixes share nothing. */
export function createPersistentStorage({ storageKeyPrefix }: { storageKeyPrefix: string }) {
  const text = (name: string, store: TextStore) => {
    const key = `${storageKeyPrefix}/${name}`
    return {
      get: async () => (await store.get(key)) ?? undefined,
      set: (value: string) => store.set(key, value),
      remove: () => store.remove(key),
    }
  }
  const token = <Token extends StoredToken>(name: string) => {
    const entry = text(name, protectedStorage)
    return {
      async get(): Promise<Token | undefined> {
        const stored = await entry.get()
        if (!stored) return undefined
        const record = JSON.parse(stored)
        return { ...record, expiresAt: new Date(record.expiresAt) }
      },
      set: (value: Token) => entry.set(JSON.stringify(value)),
      remove: entry.remove,
    }
  }

  const customerToken = token<StoredCustomerToken>('customerToken')
  const partnerToken = token<ShopifyJwt>('partnerToken')
  const email = text('email', lastingStorage)
  const cartId = text('cartId', lastingStorage)
  const cartLines = text('cartLines', lastingStorage)
  const checkoutVisit = text('checkoutVisit', lastingStorage)
  const cartDoubts = text('cartDoubts', lastingStorage)
  const cartTie = text('cartTie', lastingStorage)
  return {
    getToken: customerToken.get,
    setToken: customerToken.set,
    deleteToken: customerToken.remove,
    getEmail: email.get,
    setEmail: email.set,
    deleteEmail: email.remove,
    getCartId: cartId.get,
    setCartId: cartId.set,
    deleteCartId: cartId.remove,
    async getCartLines(): Promise<CartLines> {
      const stored = await cartLines.get()
      return stored ? JSON.parse(stored) : { lines: [] }
    },
    setCartLines: (lines: CartLines) => cartLines.set(JSON.stringify(lines)),
    async getCheckoutVisit(): Promise<CheckoutVisit | undefined> {
      const stored = await checkoutVisit.get()
      return stored && JSON.parse(stored)
    },
    setCheckoutVisit: (visit: CheckoutVisit) => checkoutVisit.set(JSON.stringify(visit)),
    async getCartDoubts(): Promise<CartDoubts> {
      return JSON.parse((await cartDoubts.get()) ?? '{}')
    },
    setCartDoubts: (doubts: CartDoubts) => cartDoubts.set(JSON.stringify(doubts)),
    getCartTie: () => cartTie.get() as Promise<CartTie | undefined>,
    setCartTie: (tie?: CartTie) => (tie ? cartTie.set(tie) : cartTie.remove()),
    getShopifyJwt: partnerToken.get,
    setShopifyJwt: partnerToken.set,
    deleteShopifyJwt: partnerToken.remove,
  }
}

export type PersistentStorage = ReturnType<typeof createPersistentStorage>
