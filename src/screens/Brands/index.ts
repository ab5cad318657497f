export { Brands } from './Brands'
export { BrandsTabKeys, brandsRoutes } from './brandsRoutes'
