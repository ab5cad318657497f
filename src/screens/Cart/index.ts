export { Cart } from './Cart'
