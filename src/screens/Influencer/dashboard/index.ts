export { InfluencerDashboard } from './InfluencerDashboard'
