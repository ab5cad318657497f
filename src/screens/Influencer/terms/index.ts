export { Terms } from './Terms'
