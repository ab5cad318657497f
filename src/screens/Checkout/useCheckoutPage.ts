import { useEffect, useEffectEvent, useState } from 'react'
import { Config } from '@/config'
import { useDidAppearEvent } from '@/navigation'
import { isSameOrigin, type WebPageSource } from '@/platform/webPage'
import { NostoTypes, nostoDataSource } from '@/services/nosto'
import { isOnCheckoutSite, shopifyDataSource } from '@/services/shopify'
import { selectIsAccountLoading, selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { addUrlParams, atMost, reportError, uniqueId } from '@/utils'

export type CheckoutPage = {
  /** A new one for each appearance of the screen, with which the page starts over. */
  key: string
  source: WebPageSource
}

/** How long the page waits for what the services know of the shopper (ms). It also opens without. */
const kPatience = 3000

const soon = <T>(pending: Promise<T>) => atMost(pending.catch(reportError), kPatience)

async function getCommerceAccessToken(address: string) {
  const mayKnow = isSameOrigin(address, Config.webView.host) || isOnCheckoutSite(address)
  return mayKnow ? shopifyDataSource.getCustomerToken() : undefined
}

/** Makes the page greet the customer, and go on with the visit that recommendations come from. */
async function introduceShopper(source: WebPageSource, isGuest: boolean): Promise<WebPageSource> {
  const [token, session] = await Promise.all([
    isGuest ? undefined : soon(getCommerceAccessToken(source.uri)),
    soon(nostoDataSource.fetchSession()),
  ])
  const { ByRef, ByCid } = NostoTypes.LookupParams
  const idOf = (type: NostoTypes.LookupParams) => (session?.type === type ? session.id : undefined)
  return {
    ...source,
    uri: addUrlParams(source.uri, [
      ['nostoUserRef', idOf(ByRef)],
      ['nostoCid', idOf(ByCid)],
    ]),
    headers: { ...source.headers, ...(token && { 'X-Shopify-Customer-Access-Token': token }) },
  }
}

/** The page of the checkout, made once for each appearance; nothing until it is known who is shopping. */
export function useCheckoutPage(source?: WebPageSource): CheckoutPage | undefined {
  const isAccountLoading = useAppSelector(selectIsAccountLoading)
  const isGuest = useAppSelector(selectIsGuest)
  const [key, setKey] = useState<string>()
  const [page, setPage] = useState<CheckoutPage>()
  useDidAppearEvent(() => setKey(uniqueId('webview')))

  const isOpen = page !== undefined && page.key === key
  const prepare = useEffectEvent(async (newKey: string, isWanted: () => boolean) => {
    if (!source) return
    const ownSource = await introduceShopper(source, isGuest)
    if (isWanted()) setPage({ key: newKey, source: ownSource })
  })
  // Later news of the account do not disturb a checkout that has begun.
  const wantedKey = isOpen || isAccountLoading ? undefined : key
  useEffect(() => {
    if (!wantedKey) return undefined
    let isWanted = true
    prepare(wantedKey, () => isWanted)
    return () => {
      isWanted = false
    }
  }, [wantedKey])

  return isOpen ? page : undefined
}
