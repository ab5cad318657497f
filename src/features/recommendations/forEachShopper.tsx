import { type ComponentType, useState } from 'react'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'

/** Another number once a customer has left. Who signs in goes on with what they saw as a guest. */
function useShopperNumber() {
  const customerId = useAppSelector(selectCustomerId)
  const [shopper, setShopper] = useState({ customerId, number: 0 })
  if (shopper.customerId !== customerId) {
    setShopper({ customerId, number: shopper.customerId ? shopper.number + 1 : shopper.number })
  }
  return shopper.number
}

/** Begins the page anew for the next shopper: what it recommends was chosen for the one before. */
export function forEachShopper(Page: ComponentType) {
  const ShopperPage = () => <Page key={useShopperNumber()} />
  ShopperPage.displayName = Page.displayName ?? Page.name
  return ShopperPage
}
