export { ShoppingPreferences } from './ShoppingPreferences'
