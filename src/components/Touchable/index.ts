export { Touchable } from './Touchable'
