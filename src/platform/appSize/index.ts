export { useAppSize } from './appSize'
