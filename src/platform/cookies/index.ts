export { cookies } from './cookies'
