export { systemLinks } from './systemLinks'
