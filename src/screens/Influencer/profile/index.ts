export { InfluencerProfile } from './InfluencerProfile'
