export { MiraklAdsDataSource, miraklAdsDataSource } from './MiraklAdsDataSource'
export * from './pages'
export { product, type SponsoredProductDocument } from './product'
