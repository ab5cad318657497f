export { share } from './share'
