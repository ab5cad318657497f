export { CustomLinks } from './CustomLinks'
