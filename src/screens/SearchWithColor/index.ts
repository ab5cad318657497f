export { SearchWithColor } from './SearchWithColor'
