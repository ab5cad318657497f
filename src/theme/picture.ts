import { type ImageRequireSource, PixelRatio } from 'react-native'

/** One of the app's own pictures: the source of an image, and the key to its size. */
export type Picture = ImageRequireSource

/**
 * Takes a packaged picture as the bundler gives it. In a browser that is the address of its smallest version, with the
 * sharper ones beside it; a phone chooses by itself.
 */
export function picture(packaged: unknown): Picture {
  const scale = Math.min(Math.ceil(PixelRatio.get()), 3)
  if (scale > 1 && isAddressed(packaged)) {
    return { ...packaged, uri: packaged.uri.replace(/\.png/, `@${scale}x.png`) } as unknown as Picture
  }
  return packaged as Picture
}

const isAddressed = (packaged: unknown): packaged is { uri: string } =>
  typeof packaged === 'object' && packaged !== null && 'uri' in packaged
