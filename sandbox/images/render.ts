import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import { kBrandFonts } from './brandName.ts'
import { draw } from './draw.ts'
import { finish, type PictureOrder } from './finish.ts'

export async function render(order: PictureOrder): Promise<Buffer> {
  const { drawing, width, height } = order
  const svg = draw(drawing)
  const [, , , boxWidth, boxHeight] = /viewBox="(\S+) (\S+) (\S+) (\S+)"/.exec(svg)!.map(Number)
  const isWider = width / height > boxWidth! / boxHeight!
  const drawn = new Resvg(svg, {
    fitTo: isWider ? { mode: 'width', value: width } : { mode: 'height', value: height },
    font: { loadSystemFonts: false, ...(drawing.kind === 'brand' && { fontFiles: kBrandFonts }) },
  }).render()
  const raw = { width: drawn.width, height: drawn.height, channels: 4, premultiplied: true } as const
  return finish(sharp(drawn.pixels, { raw }), order)
}
