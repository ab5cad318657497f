export { Glyph } from './glyph'
export { Photo, prefetchPhoto } from './photo'
export type { PhotoProps } from './types'
export { retryPhotos } from './useAttempts'
