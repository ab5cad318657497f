export { addressHints } from './addressHints'
