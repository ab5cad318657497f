export { FeaturedDeals } from './FeaturedDeals'
