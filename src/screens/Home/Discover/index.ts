export { Discover } from './Discover'
