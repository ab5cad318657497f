export { enableKeyboardUse, keepFieldFocus, markInside, pressOnEnter } from './focus'
export { hiddenUnless } from './hiddenUnless'
