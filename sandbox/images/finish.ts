import type { Sharp } from 'sharp'
import type { Drawing } from './draw.ts'

export type PictureOrder = {
  drawing: Drawing
  width: number
  height: number
  /** The part that stays when the proportions differ. */
  crop?: 'right' | 'entropy'
  format: 'jpg' | 'png'
}

/** Gives a picture the size and the format that are ordered. */
export function finish(source: Sharp, { width, height, crop, format }: PictureOrder): Promise<Buffer> {
  const picture = source.resize(width, height, { fit: 'cover', position: crop ?? 'centre' })
  return format === 'png'
    ? picture.png().toBuffer()
    : picture.flatten({ background: '#ffffff' }).jpeg({ quality: 86, chromaSubsampling: '4:4:4' }).toBuffer()
}
