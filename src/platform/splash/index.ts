export { splash } from './splash'
