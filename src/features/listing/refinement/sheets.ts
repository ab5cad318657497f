export { ConditionFilter } from './ConditionFilter'
export { LuxeFilter } from './LuxeFilter'
export { PriceFilter } from './PriceFilter'
export { SortByModal } from './SortByModal'
