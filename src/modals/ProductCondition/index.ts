export { ProductConditionModal } from './ProductCondition'
