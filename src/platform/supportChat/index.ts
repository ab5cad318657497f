export { supportChat } from './supportChat'
