export { kDefaultProfilePicture, kNoWithdrawalMethod } from './constants'
export { InfluencerApiError } from './InfluencerApiError'
export { influencerDataSource } from './influencerDataSource'
