export { Influencer } from './Influencer'
