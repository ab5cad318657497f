export { InfluencerDashboard } from './InfluencerDashboard'
export { useInfluencerCommissions } from './useInfluencerCommissions'
