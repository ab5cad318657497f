export { sms } from './sms'
