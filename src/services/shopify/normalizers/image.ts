import { PixelRatio } from 'react-native'
import type { ImageArgs, ImageRef } from '@/types'
import { readList } from '@/utils/answers'
import { scaleToContainer } from '@/utils/imageSize'

type ImageNode = { url: string; altText?: string | null; width?: number | null; height?: number | null }

const inPixels = (points?: number) => points && PixelRatio.getPixelSizeForLayoutSize(points)

/** The size that the service's picture has once it fits the arguments; never larger than it is. */
export function imageFromNode(node: ImageNode, args?: ImageArgs): ImageRef {
  const size = { width: node.width || undefined, height: node.height || undefined }
  const box = args && { width: inPixels(args.maxWidth), height: inPixels(args.maxHeight) }
  const { width, height } = box ? scaleToContainer(size, box) : size
  return { uri: node.url, alt: node.altText ?? undefined, width, height }
}

type ImageEdges = { node: ImageNode }[]

/** Of a product, without those that have no address. */
export const imagesOf = (edges: ImageEdges, args?: ImageArgs) =>
  readList(edges, ({ node }) => imageFromNode(node, args)).filter(({ uri }) => uri)

type ImageOwner = { image?: ImageNode | null; product?: { images: { edges: ImageEdges } } | null }

/** The variant's own picture, else all of its product. */
export function lineImages(variant?: ImageOwner | null, args?: ImageArgs): ImageRef[] | undefined {
  if (variant?.image?.url) return [imageFromNode(variant.image, args)]
  const ofProduct = variant?.product?.images.edges
  return ofProduct && imagesOf(ofProduct, args)
}
