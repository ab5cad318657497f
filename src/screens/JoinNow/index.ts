export { JoinNow } from './JoinNow'
