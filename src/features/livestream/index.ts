export { LivestreamCard } from './LivestreamCard'
export { LivestreamSpotlight } from './LivestreamSpotlight'
