export { kCartLimit } from './limits'
export { ProductOptionsContext } from './ProductOptionsContext'
export { type ProductOptionsState, useProductOptions } from './useProductOptions'
export { useProductQty } from './useProductQty'
export {
  type ChosenVariant,
  createMockVariant,
  findExactVariant,
  findVariantCandidates,
  type OptionChoice,
} from './variants'
