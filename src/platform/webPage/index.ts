export { isAllowedOrigin, isSameOrigin, parsePageAddress } from './origins'
export type {
  PageFile,
  WebPageHandle,
  WebPageMessage,
  WebPageProps,
  WebPageSource,
  WebPageState,
} from './types'
export { WebPage } from './WebPage'
