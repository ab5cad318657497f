export { enableMouseScrolling, userScrollProps } from './scroll'
