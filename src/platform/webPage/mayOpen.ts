import { addressOpener } from '../addressOpener'
import { isAllowedOrigin, isSameOrigin, parsePageAddress } from './origins'
import type { WebPageProps } from './types'

/** Whether the app listens to a page of this address. */
export const mayPost = (
  url: string,
  { source, messageOrigins = [] }: Pick<WebPageProps, 'source' | 'messageOrigins'>,
) => isSameOrigin(url, source.uri) || isAllowedOrigin(url, messageOrigins)

export const isBlocked = (url: string, { blockedOrigins = [] }: Pick<WebPageProps, 'blockedOrigins'>) =>
  isAllowedOrigin(url, blockedOrigins)

type Rules = Pick<WebPageProps, 'source' | 'originWhitelist' | 'blockedOrigins' | 'onShouldStart'>

const kContact = /^(mailto|tel|sms):/i

/** Links to mail and phone open those apps. To be asked only for what the shopper has pressed in the page. */
export function openContact(url: string) {
  if (!kContact.test(url)) return false
  addressOpener.open(url).catch(() => undefined) // a phone without such an app
  return true
}

/** Whether the page may go to this address. */
export function mayOpen(url: string, rules: Rules) {
  const { source, originWhitelist, onShouldStart } = rules
  const allowed = originWhitelist
    ? isSameOrigin(url, source.uri) || isAllowedOrigin(url, originWhitelist)
    : parsePageAddress(url) !== undefined
  return allowed && !isBlocked(url, rules) && (onShouldStart?.(url) ?? true)
}
