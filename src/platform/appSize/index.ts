export { getAppSize, useAppSize } from './appSize'
