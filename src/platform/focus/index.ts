export { enableKeyboardUse, keepFieldFocus, markInside, pressOnEnter } from './focus'
