export type {
  CommerceViewProps,
  LoadCommerceData,
  ProductIndexSlotProps,
  SetProductQuery,
} from './types'
export { withCommerceData } from './withCommerceData'
