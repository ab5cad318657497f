export { ProductIndex } from './ProductIndex'
