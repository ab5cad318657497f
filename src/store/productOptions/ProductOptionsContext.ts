import { createContext } from 'react'
import { noop } from '@/utils/async'
import { kNoLimit } from './limits'
import type { ProductOptionsState } from './useProductOptions'

/** Hands the state of a product view to its controls, which keep no copy of it. */
export const ProductOptionsContext = createContext<ProductOptionsState>({
  selectedOptions: {},
  isSelectedVariantSoldOut: false,
  canAddToCart: false,
  quantitySelected: 1,
  quantityLimit: kNoLimit,
  orderLimit: undefined,
  productQtyInCart: 0,
  variantQtyInCart: 0,
  checkForMissingOption: () => false,
  getOptionAvailability: () => false,
  setSelectedVariant: noop,
  setSelectedOptions: noop,
  setOption: noop,
  setOptionSelector: noop,
  closeOptionSelector: noop,
  setNextOptionModal: noop,
  refreshProduct: async () => false,
  setQuantitySelected: noop,
  runPurchase: noop,
  isBuying: false,
})
