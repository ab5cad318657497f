export { QueryImage } from './QueryImage'
