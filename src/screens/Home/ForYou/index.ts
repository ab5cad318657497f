export { ForYou } from './ForYou'
