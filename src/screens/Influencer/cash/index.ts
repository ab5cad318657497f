export { InfluencerCashBalance } from './InfluencerCashBalance'
export { usePayouts } from './usePayouts'
