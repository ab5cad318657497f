export { connection } from './connection'
