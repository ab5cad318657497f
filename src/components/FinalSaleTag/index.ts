export { $finalSaleTag, FinalSaleTag } from './FinalSaleTag'
