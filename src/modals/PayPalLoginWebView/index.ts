export { PayPalLoginWebViewModal } from './PayPalLoginWebViewModal'
