export { SizeFilter } from './SizeFilter'
