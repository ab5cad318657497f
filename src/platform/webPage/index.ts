export { isAllowedOrigin, isSameOrigin, parsePageAddress } from './origins'
export type { WebPageHandle, WebPageMessage, WebPageProps, WebPageSource, WebPageState } from './types'
export { WebPage } from './WebPage'
