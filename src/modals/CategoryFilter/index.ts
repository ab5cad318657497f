export { CategoryFilter } from './CategoryFilter'
