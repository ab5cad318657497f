export { countInCart, hasRoomFor, mayAddToCart } from './limits'
export { ProductOptionsContext } from './ProductOptionsContext'
export { type ProductOptionsState, useProductOptions } from './useProductOptions'
export type { ChosenVariant } from './variants'
