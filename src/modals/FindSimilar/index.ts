export { FindSimilarModal } from './FindSimilarModal'
