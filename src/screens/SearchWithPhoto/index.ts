export { SearchWithPhoto } from './SearchWithPhoto'
