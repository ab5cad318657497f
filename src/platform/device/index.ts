export { device } from './device'
