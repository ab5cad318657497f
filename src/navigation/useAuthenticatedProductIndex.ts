/*
 * Settles whether a listing may be shown, by passing its rule to the members' gate and returning
 * the gate's verdict beside the login state.
 */
import { isMembersCollection } from '@/store/productIndex/isMembersCollection'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { type MembersAccess, useMembersGate } from './useMembersGate'
import { kUnlockOffers } from './useSignInOptionsModal'

/** Keeps guests out of a listing for members. */
export function useAuthenticatedProductIndex(
  categoryId?: string,
  loginRequired = false,
): [isLoggedIn: boolean, isPrivateCollection: boolean, access: MembersAccess] {
  const isPrivate = isMembersCollection(categoryId)
  const leadingTextTx = isPrivate ? kUnlockOffers.leadingTextTx : 'signIn.earlyAccess'
  // Either reason alone closes the listing to guests. The text chosen above comes last, so it
  // overrides the one spread from kUnlockOffers.
  const access = useMembersGate(isPrivate || loginRequired, { ...kUnlockOffers, leadingTextTx })
  return [useAppSelector(selectIsLoggedIn), isPrivate, access]
}
