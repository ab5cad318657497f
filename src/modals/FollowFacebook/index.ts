export { FollowFacebookModal } from './FollowFacebookModal'
