import { lastingStorage, protectedStorage, type TextStore } from '@/platform/storage'

/** A token that a service gave out, and when it ends. */
export type StoredToken = { token: string; expiresAt: Date }
/** The signed-in customer's token at the commerce service */
export type StoredCustomerToken = StoredToken
/** The signed-in customer's token at the partner service */
export type ShopifyJwt = StoredToken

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
  const token = (name: string) => {
    const entry = text(name, protectedStorage)
    return {
      async get(): Promise<StoredToken | undefined> {
        const stored = await entry.get()
        if (!stored) return undefined
        const { token, expiresAt } = JSON.parse(stored)
        return { token, expiresAt: new Date(expiresAt) }
      },
      set: (value: StoredToken) => entry.set(JSON.stringify(value)),
      remove: entry.remove,
    }
  }

  const customerToken = token('customerToken')
  const partnerToken = token('partnerToken')
  const email = text('email', lastingStorage)
  const cartId = text('cartId', lastingStorage)
  return {
    getToken: customerToken.get,
    setToken: customerToken.set,
    deleteToken: customerToken.remove,
    getEmail: email.get,
    setEmail: email.set,
    getCartId: cartId.get,
    setCartId: cartId.set,
    deleteCartId: cartId.remove,
    getShopifyJwt: partnerToken.get,
    setShopifyJwt: partnerToken.set,
    deleteShopifyJwt: partnerToken.remove,
  }
}

export type PersistentStorage = ReturnType<typeof createPersistentStorage>
