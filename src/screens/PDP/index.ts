export { PDP } from './PDP'
