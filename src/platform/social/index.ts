export { social } from './social'
