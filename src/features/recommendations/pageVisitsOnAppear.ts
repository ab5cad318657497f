/*
 * Asks for recommendations when a page comes into view, but not at every return to it. Each page
 * hook gets its visit from `useNostoPageCallback` and passes it to `useVisitOnAppear` with a
 * reason; a change of that reason marks the next appearance as due. The hooks return the whole
 * result of the callback hook, so a screen can use its other parts too.
 */
import { useRef } from 'react'
import { useDidAppearEvent } from '@/navigation/focus'
import { NostoCampaigns, type NostoSlotMap, nostoDataSource } from '@/services/nosto'
import { useNostoPageCallback } from '@/store/recommendations'
import { selectCart, selectRecentlyViewed } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { useOnChange } from '@/utils/hooks'
import { getCurrencyValue } from '@/utils/money'

/** Visits on the first appearance, and on a later one only when another `reason` has come up since. */
function useVisitOnAppear(visit: () => Promise<void>, reason: unknown) {
  // Starts true, so the first appearance visits whatever the reason is.
  const isDue = useRef(true)
  useOnChange(() => {
    // A reason that turns falsy does not cancel a visit that is already due.
    if (reason) isDue.current = true
  }, reason)
  useDidAppearEvent(() => {
    if (!isDue.current) return
    // Cleared before the visit starts, so that appearing again during it does not start a second
    // one.
    isDue.current = false
    visit()
  })
}

/** While there is something in the cart its recommendations stay as they are. */
export function useNostoCartPage() {
  // A cart that is undefined counts as empty too.
  const isEmpty = !useAppSelector(selectCart)?.items.length
  const recentlyViewed = useAppSelector(selectRecentlyViewed)
  const visits = useNostoPageCallback(
    (cart) =>
      nostoDataSource.visitCartPage(
        cart?.total ?? getCurrencyValue(0),
        'corvane://cart',
        NostoCampaigns.cartPage,
        cart,
      ),
    [],
  )
  // The reason is false while the cart has items. When the last one goes it becomes the recently
  // viewed state, and that change alone makes a visit due.
  useVisitOnAppear(visits[2], isEmpty && recentlyViewed)
  return visits
}

function useNostoFrontPage<Slots extends NostoSlotMap>(slots: Slots) {
  const recentlyViewed = useAppSelector(selectRecentlyViewed)
  const visits = useNostoPageCallback(
    (cart) => nostoDataSource.visitFrontPage('corvane://shop', slots, cart),
    [slots],
  )
  useVisitOnAppear(visits[2], recentlyViewed)
  return visits
}

export const useNostoShopPage = () => useNostoFrontPage(NostoCampaigns.searchPage)

export const useNostoZeroSearchResultsPage = () => useNostoFrontPage(NostoCampaigns.zeroSearchResultsPage)
