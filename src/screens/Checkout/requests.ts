import { Config } from '@/config'
import { isSameOrigin, parsePageAddress } from '@/platform/webPage'

/** Pages of the shop's web site in whose place the app has screens. */
const appScreens = new Map([
  ['/account/login', '/account/sign-in'],
  ['/account/register', '/account/join'],
])

/** The key stands once for each brand, bare or with brackets. */
const kRestriction = /^shipStateRestriction(\[\w*\])?$/

export type AppRequest = {
  /** Brands that do not ship to the buyer's state */
  restrictedBrands?: string[]
  /** The app's own screen for the page */
  screen?: string
}

/** What a page of the checkout asks the app for by going to an address; nothing for a page to be loaded. */
export function readRequest(address: string, checkout: string): AppRequest | undefined {
  const url = parsePageAddress(address)
  const isOfShop = isSameOrigin(address, Config.webView.host)
  if (!url || !(isOfShop || isSameOrigin(address, checkout))) return undefined

  const restrictions = [...url.searchParams].filter(([key]) => kRestriction.test(key))
  if (restrictions.length > 0) {
    return { restrictedBrands: restrictions.map(([, brand]) => brand.trim()).filter(Boolean) }
  }
  const screen = isOfShop ? appScreens.get(url.pathname.replace(/\/$/, '')) : undefined
  return screen ? { screen } : undefined
}

/** Whether this is a page that tells of a placed order. */
export const isConfirmationPage = (address: string) =>
  /\/thank_you|\/orders\//i.test(parsePageAddress(address)?.pathname ?? '')
