import { Asset } from 'expo-asset'
import { useAppSize } from '@/platform/appSize'
import { ErrorType, KvoError } from '@/types'
import { reportError } from './errors'

export type ImageSize = { width?: number; height?: number }

/** Height divided by width; a missing side counts as 1. */
export const getAspectRatio = ({ width = 1, height = 1 }: ImageSize) => height / width

export const getScaledWidth = (size: ImageSize, height: number) => height / getAspectRatio(size)
export const getScaledHeight = (size: ImageSize, width: number) => width * getAspectRatio(size)
export const scaleToWidth = (size: ImageSize, width: number) => ({
  width,
  height: getScaledHeight(size, width),
})
export const scaleToHeight = (size: ImageSize, height: number) => ({
  width: getScaledWidth(size, height),
  height,
})

export function scaleDimensions({ width, height }: ImageSize, factor: number): ImageSize {
  const scale = (side?: number) => side && Math.round(side * factor)
  return { width: scale(width), height: scale(height) }
}

/** Fits a size into a box, without making it larger unless that is allowed. */
export function scaleToContainer(size: ImageSize, container: ImageSize, allowUpscale = false) {
  const noLimit = Number.MAX_SAFE_INTEGER
  const factor = Math.min(
    (container.height ?? noLimit) / (size.height ?? 1),
    (container.width ?? noLimit) / (size.width ?? 1),
    allowUpscale ? noLimit : 1,
  )
  return scaleDimensions(size, factor)
}

const keepSize = (size: ImageSize) => size

/** The size of one of the app's own pictures, grown with the text size that the shopper has set. */
export function useFontScaledImageSize(picture?: number, transform = keepSize): ImageSize {
  const { fontScale } = useAppSize()
  if (picture === undefined) return {}
  const { width, height } = Asset.fromModule(picture)
  return scaleDimensions(transform({ width: width ?? undefined, height: height ?? undefined }), fontScale)
}

/** Names a smaller rendition of a remote picture, as in `shirt_335x.jpg`. */
export function specifyImageUriSize(uri: string, { width, height }: ImageSize = {}) {
  if (!width && !height) return uri
  try {
    const [, path, name, extension] = uri.match(/^([^?#]*\/)?([^/?#]*?)(\.[^./?#]*(?:[?#].*)?)$/) ?? []
    if (name === undefined) return uri
    return `${path ?? ''}${name.replace(/_\d*x\d*$/, '')}_${width ?? ''}x${height ?? ''}${extension}`
  } catch {
    const extras = { uri }
    reportError(
      new KvoError('specifyImageUriSize', { message: 'Failed to convert', extras, type: ErrorType.IGNORED }),
    )
    return uri
  }
}

/** The bytes of a picture, for the search by photo. */
export async function photoUriToBase64(uri: string, width?: number): Promise<string> {
  try {
    const response = await fetch(width ? specifyImageUriSize(uri, { width }) : uri)
    if (!response.ok) throw new Error(`Request failed with status code ${response.status}`)
    const photo = await response.blob()
    return await new Promise<string>((resolve, reject) => {
      const reader = new FileReader()
      reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''))
      reader.onerror = () => reject(reader.error ?? new Error('The photo cannot be read'))
      reader.readAsDataURL(photo)
    })
  } catch (cause) {
    throw new KvoError('photoUriToBase64', { cause })
  }
}
