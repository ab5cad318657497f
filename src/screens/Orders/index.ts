export { Orders } from './Orders'
