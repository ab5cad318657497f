export { FollowSocials } from './FollowSocials'
