export { RewardsInformation } from './RewardsInformation'
