export { MiraklAdsDataSource, miraklAdsDataSource } from './MiraklAdsDataSource'
export * from './pages'
export { product } from './product'
