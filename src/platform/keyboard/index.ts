export { IsClearOfKeyboard, useKeyboardHeight } from './useKeyboardHeight'
