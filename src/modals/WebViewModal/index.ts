export { WebViewModal } from './WebViewModal'
