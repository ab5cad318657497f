import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import { kBrandFonts } from './brandName.ts'
import { type Drawing, draw } from './draw.ts'

export type PictureOrder = {
  drawing: Drawing
  width: number
  height: number
  /** The part that stays when the proportions differ. */
  crop?: 'right' | 'entropy'
  format: 'jpg' | 'png'
}

export async function render({ drawing, width, height, crop, format }: PictureOrder): Promise<Buffer> {
  const svg = draw(drawing)
  const [, , , boxWidth, boxHeight] = /viewBox="(\S+) (\S+) (\S+) (\S+)"/.exec(svg)!.map(Number)
  const isWider = width / height > boxWidth! / boxHeight!
  const drawn = new Resvg(svg, {
    fitTo: isWider ? { mode: 'width', value: width } : { mode: 'height', value: height },
    font: { loadSystemFonts: false, ...(drawing.kind === 'brand' && { fontFiles: kBrandFonts }) },
  }).render()
  const picture = sharp(drawn.pixels, {
    raw: { width: drawn.width, height: drawn.height, channels: 4, premultiplied: true },
  }).resize(width, height, { fit: 'cover', position: crop ?? 'centre' })
  return format === 'png'
    ? picture.png().toBuffer()
    : picture.flatten({ background: '#ffffff' }).jpeg({ quality: 86, chromaSubsampling: '4:4:4' }).toBuffer()
}
