export { CartItemEditModal } from './CartItemEditModal'
