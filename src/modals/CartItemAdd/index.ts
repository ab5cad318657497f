export { CartItemAdd } from './CartItemAdd'
