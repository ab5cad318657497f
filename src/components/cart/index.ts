export { trackAddToBag } from './trackAddToBag'
