export { FollowInstagramModal } from './FollowInstagramModal'
