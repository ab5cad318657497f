export { userScrollProps } from './scroll'
