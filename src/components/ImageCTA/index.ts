export { ImageCTA } from './ImageCTA'
