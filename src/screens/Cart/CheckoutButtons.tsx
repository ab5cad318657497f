import { StyleSheet } from 'react-native'
import { Button, ButtonType } from '@/components'
import { useOpenCheckout } from '@/features/cart'
import { ScreenName, useAppNavigation } from '@/navigation'
import { useAppSize } from '@/platform/appSize'
import { selectCart, selectIsGuest, selectRestrictedCartItems } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { spacing } from '@/theme'
import { hasOutOfStockItems } from './stock'

/** The ways out of the cart. They are closed as long as it holds what cannot be sent. */
export function CheckoutButtons() {
  const cart = useAppSelector(selectCart)
  const isGuest = useAppSelector(selectIsGuest)
  const restrictedIds = useAppSelector(selectRestrictedCartItems) ?? []
  const { push } = useAppNavigation()
  const openCheckout = useOpenCheckout()
  if (!cart?.items.length) return null

  const disabled =
    hasOutOfStockItems(cart.items) || cart.items.some(({ itemId }) => restrictedIds.includes(itemId))
  if (!isGuest) return <CheckoutButton disabled={disabled} handlePress={openCheckout} />
  return (
    <>
      <SignInButton disabled={disabled} handlePress={() => push(ScreenName.SignIn)} />
      <GuestCheckoutButton disabled={disabled} handlePress={openCheckout} />
    </>
  )
}

/** Below this width "Guest Checkout" would take two lines. */
const kNarrow = 375

type Props = { disabled: boolean; handlePress: () => unknown }

/** Two of them stand side by side, so their labels keep their size whatever text size the shopper has set. */
function useLabelStyle() {
  const { width, fontScale } = useAppSize()
  return { fontSize: (width < kNarrow ? 12 : 14) / fontScale }
}

const useHalfWidth = () => ({ width: useAppSize().width / 2.3 })

export const CheckoutButton = ({ disabled, handlePress }: Props) => (
  <Button
    tx="checkout.checkout"
    enableLoading
    disabled={disabled}
    onPress={handlePress}
    textStyle={useLabelStyle()}
    style={$checkoutButtons.full}
  />
)

export const SignInButton = ({ disabled, handlePress }: Props) => (
  <Button
    tx="common.signIn"
    disabled={disabled}
    onPress={handlePress}
    textStyle={useLabelStyle()}
    style={useHalfWidth()}
  />
)

export const GuestCheckoutButton = ({ disabled, handlePress }: Props) => (
  <Button
    type={ButtonType.secondary}
    disabledType={ButtonType.secondaryInactive}
    tx="checkout.guestCheckout"
    enableLoading
    disabled={disabled}
    onPress={handlePress}
    textStyle={useLabelStyle()}
    style={useHalfWidth()}
  />
)

const $checkoutButtons = StyleSheet.create({ full: { flex: 1, marginHorizontal: spacing.medium } })
