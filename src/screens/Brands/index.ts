export { Brands } from './Brands'
