export { Quiz } from './Quiz'
