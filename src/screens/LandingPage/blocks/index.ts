export { kLandingBlockComponents } from './registry'
