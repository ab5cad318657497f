export { ValidateInstagramFollowModal } from './ValidateInstagramFollowModal'
