import type { CartRecord, ProductLoyaltyPotential } from '@/types'
import {
  type APIResult,
  asyncReducer,
  createEmptyAPIResult,
  generateActionTypes,
  keepValue,
  mapReducersArray,
  type Reducer,
  setLoadingAndPersistData,
} from '@/utils/results'

export type CartState = {
  data: APIResult<CartRecord>
  shippingAddress: APIResult<never>
  loyaltyPotential: APIResult<ProductLoyaltyPotential>
  /** Ids of the lines that cannot be sent to the buyer's state. */
  restrictedCartItems?: string[]
}

const types = generateActionTypes('cart')

export const cartActions = {
  get: types.async('fetch'),
  add: types.async('add'),
  remove: types.async('remove'),
  update: types.async('update'),
  updateShippingAddress: types.subType('address').async('update'),
  updateLoyaltyPotential: types.subType('loyaltyPotential').async('update'),
  setCartItemRestrictions: types.subType('itemRestrictions').value('set'),
}

const lettersOf = (name: string) => name.toLowerCase().replace(/[^a-z]/g, '')

/** Finds the lines of the named brands, which the checkout page may write in its own way. */
const restrictItems: Reducer<CartState> = (state, { value }) => {
  const names = (value as string[]).map(lettersOf).filter(Boolean)
  const restricted = state.data.value?.items.filter(({ product, title }) => {
    const brand = lettersOf(product?.brandInfo?.brand || title || '')
    return names.some((name) => brand.includes(name))
  })
  return { ...state, restrictedCartItems: restricted?.map(({ itemId }) => itemId) }
}

/** The last cart stays whatever happens: a failure never shows an empty one. */
const keepCart = keepValue<CartState>('data')

export const cartReducer = mapReducersArray<CartState>(
  [
    asyncReducer(cartActions.get, 'data', keepCart),
    asyncReducer(cartActions.add, 'data', keepCart),
    asyncReducer(cartActions.remove, 'data', keepCart),
    asyncReducer(cartActions.update, 'data', keepCart),
    asyncReducer(cartActions.updateShippingAddress, 'shippingAddress', {
      loading: setLoadingAndPersistData('shippingAddress'),
    }),
    asyncReducer(cartActions.updateLoyaltyPotential, 'loyaltyPotential', {
      loading: setLoadingAndPersistData('loyaltyPotential'),
    }),
    [cartActions.setCartItemRestrictions, restrictItems],
  ],
  {
    data: createEmptyAPIResult(),
    shippingAddress: createEmptyAPIResult(),
    loyaltyPotential: createEmptyAPIResult(),
  },
)
