import { isAllowedOrigin, isSameOrigin, parsePageAddress } from './origins'
import type { WebPageProps } from './types'

type Rules = Pick<WebPageProps, 'source' | 'originWhitelist' | 'onShouldStart'>

/** Whether the page may go to this address. */
export function mayOpen(url: string, { source, originWhitelist, onShouldStart }: Rules) {
  const allowed = originWhitelist
    ? isSameOrigin(url, source.uri) || isAllowedOrigin(url, originWhitelist)
    : parsePageAddress(url) !== undefined
  return allowed && (onShouldStart?.(url) ?? true)
}
