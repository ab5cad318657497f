export { PayPalLoginModal } from './PayPalLoginModal'
