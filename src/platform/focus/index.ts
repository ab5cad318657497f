export { enableKeyboardUse, keepFieldFocus, pressOnEnter } from './focus'
