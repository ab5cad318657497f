export { ArrowBannerCTA } from './ArrowBannerCTA'
