export { Photo } from './photo'
export type { PhotoProps } from './types'
