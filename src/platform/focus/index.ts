export { keepFieldFocus, pressOnEnter } from './focus'
