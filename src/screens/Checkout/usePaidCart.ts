import { useState } from 'react'
import { parsePageAddress } from '@/platform/webPage'
import { selectCart } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { CartRecord } from '@/types'

/** The service may add a query of its own to an address that it gives out again. */
function isSamePage(address = '', other = '') {
  const [one, two] = [parsePageAddress(address), parsePageAddress(other)]
  return one !== undefined && one.origin === two?.origin && one.pathname === two.pathname
}

/**
 * The shopper's cart as it was last, when this is its checkout; nothing for goods bought without it. The
 * order ends the cart, perhaps before the app hears of the order.
 */
export function usePaidCart(checkout?: string): CartRecord | undefined {
  const cart = useAppSelector(selectCart)
  const [paidCart, setPaidCart] = useState<CartRecord>()
  if (cart !== paidCart && isSamePage(cart?.webviewCheckoutUrl, checkout)) setPaidCart(cart)
  return isSamePage(paidCart?.webviewCheckoutUrl, checkout) ? paidCart : undefined
}
