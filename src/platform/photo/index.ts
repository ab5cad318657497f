export { Glyph } from './glyph'
export { Photo } from './photo'
export type { PhotoProps } from './types'
