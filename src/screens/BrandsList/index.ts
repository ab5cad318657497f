export { BrandsList } from './BrandsList'
