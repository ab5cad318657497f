export { WriteFailure } from './WriteFailure'
