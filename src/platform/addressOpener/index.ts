export { addressOpener } from './addressOpener'
