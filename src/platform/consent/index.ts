export { consent } from './consent'
