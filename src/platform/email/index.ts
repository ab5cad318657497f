export { email } from './email'
