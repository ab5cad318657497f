export { enablePreviousNext } from './keyboardToolbar'
