export { OrderDetails } from './OrderDetails'
