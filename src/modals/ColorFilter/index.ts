export { ColorFilterModal } from './ColorFilterModal'
