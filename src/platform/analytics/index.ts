export { analytics } from './analytics'
