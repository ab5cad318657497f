export { BrandFilterModal } from './BrandFilterModal'
