export { mail } from './mail'
