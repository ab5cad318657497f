export { ShoppingAssistant } from './ShoppingAssistant'
