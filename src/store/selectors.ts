import type { OrderRecord } from '@/types'
import type { StoreFlag } from './flags/flagsSlice'
import type { RootState } from './rootReducer'

export const selectAccount = (state: RootState) => state.account.data.value
export const selectAccountEmail = (state: RootState) => selectAccount(state)?.email
export const selectAccountName = (state: RootState) => selectAccount(state)?.firstName
export const selectIsAccountLoading = (state: RootState) => Boolean(state.account.data.loading)
export const selectAccountError = (state: RootState) => state.account.data.error
/** Whoever is signed in has not been read yet, or could not be: the shopper may well be a member. */
export const selectIsCustomerUnknown = (state: RootState) => state.account.isUnread && !selectAccount(state)
/** Nobody is signed in, and that is certain: only then does the app invite to do so. */
export const selectIsGuest = (state: RootState) => !selectIsLoggedIn(state) && !selectIsCustomerUnknown(state)
export const selectCustomerId = (state: RootState) => selectAccount(state)?.customerId
/** Not by the e-mail address: a customer may have none. */
export const selectIsLoggedIn = (state: RootState) => Boolean(selectCustomerId(state))

export const selectOrders = (state: RootState) => state.account.orders
export function selectOrderByResId({ account }: RootState, resourceId: string) {
  const isWanted = (order: OrderRecord) => order.resourceId === resourceId
  return account.orders.value?.find(isWanted) ?? account.singleOrders.find(isWanted)
}

export const selectCart = (state: RootState) => state.cart.data.value
export const selectCartLoading = (state: RootState) => state.cart.data.loading
export const selectCartError = (state: RootState) => state.cart.data.error
export const selectCartLineCount = (state: RootState) => selectCart(state)?.items.length ?? 0
export const selectCartItemCount = (state: RootState) => selectCart(state)?.itemCount ?? 0
export const selectCartLoyaltyPotential = (state: RootState) => state.cart.loyaltyPotential
export const selectCartItemLoyaltyPotential = (variantId?: string) => (state: RootState) =>
  variantId ? state.cart.loyaltyPotential.value?.items[variantId] : undefined
export const selectRestrictedCartItems = (state: RootState) => state.cart.restrictedCartItems

export const selectRecentlyViewed = (state: RootState) => state.recentlyViewed.list
export const selectStylePreferences = (state: RootState) => state.personalization.stylePreferences
export const selectHasPreferences = (state: RootState) =>
  Boolean(selectStylePreferences(state).value?.hasPreferences)
export const selectStoreFlag = (flag: StoreFlag) => (state: RootState) => state.flags.state[flag]
