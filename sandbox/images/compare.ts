import sharp from 'sharp'
import { refuse } from '../check.ts'
import type { Product } from '../types.ts'
import { goods, tones } from '../world/goods.ts'
import { colorOf, slug } from '../world/products.ts'
import { drawingOfProduct } from './choose.ts'
import type { Piece } from './draw.ts'
import { getPicture } from './pictures.ts'

export type ProductColor = { name: string; hex: string }

/** The colors that a product's pictures show, by the lower-case names of its options. */
export function colorsOf(product: Product): ProductColor[] {
  return piecesOf(product).map(([{ tone }, name]) => ({
    name: name?.toLowerCase() ?? tone,
    hex: tones[tone]!.base,
  }))
}

function piecesOf(product: Product): [piece: Piece, color: string | undefined][] {
  return (colorOf(product.options) ?? [undefined]).map((name) => {
    const drawing = drawingOfProduct(product, name && slug(name), false)
    return [(drawing as { piece: Piece }).piece, name]
  })
}

/** 0 for the same color, 1 from black to white. */
export function colorDistance(one: string, other: string): number {
  return distance(perceived(channels(one)), perceived(channels(other)))
}

/**
 * Gives a function that tells how unlike a product's nearest picture is to the photo, 0 being the same, and the color
 * that it shows. First the outline of what the photo shows and its color are compared with all goods in all colors, then
 * the best of them point by point. From 1 up a product is out of the question.
 */
export async function compareWith(
  photo: Buffer,
): Promise<(product: Product) => { unlikeness: number; color?: string }> {
  const [seen, outlines] = await Promise.all([
    look(photo).catch(() => refuse('The picture is neither a JPEG nor a PNG')),
    getOutlines(),
  ])
  const candidates = [...outlines].flatMap(([good, outline]) => {
    const shape = unlike(seen.outline, outline)
    return Object.entries(tones).map(([tone, { base }]) => ({
      piece: { good, tone },
      unlikeness: shape + kColorWeight * distance(seen.color, perceived(channels(base))),
    }))
  })
  candidates.sort((one, other) => one.unlikeness - other.unlikeness)
  const unlikeness = new Map(
    candidates.map((candidate) => [keyOf(candidate.piece), 1 + candidate.unlikeness]),
  )
  await Promise.all(
    candidates.slice(0, kClosely).map(async ({ piece }) => {
      const { pixels } = await look(await smallPicture(piece))
      unlikeness.set(keyOf(piece), difference(pixels, seen.pixels))
    }),
  )
  return (product) =>
    piecesOf(product)
      .map(([piece, color]) => ({ unlikeness: unlikeness.get(keyOf(piece))!, color: color?.toLowerCase() }))
      .reduce((nearest, next) => (next.unlikeness < nearest.unlikeness ? next : nearest))
}

const keyOf = ({ good, tone }: Piece) => `${good} ${tone}`

const smallPicture = ({ good, tone }: Piece) =>
  getPicture({
    drawing: { kind: 'good', piece: { good, tone }, near: false },
    width: kWidth,
    height: kHeight,
    format: 'png',
  })

const kColorWeight = 1.5
/** So many are compared point by point. */
const kClosely = 24
const [kWidth, kHeight] = [64, 80]

let outlines: Promise<Map<string, boolean[]>> | undefined

/** One for each drawing, whatever its colors: they are made when first asked for. */
function getOutlines() {
  outlines ??= Promise.all(
    [...goods.keys()].map(async (good) => {
      const { outline } = await look(await smallPicture({ good, tone: 'black' }))
      return [good, outline] as const
    }),
  ).then((entries) => new Map(entries))
  outlines.catch(() => {
    outlines = undefined
  })
  return outlines
}

type Color = [number, number, number]

/** What stands out from the ground, and its color. */
async function look(picture: Buffer): Promise<{ outline: boolean[]; color: Color; pixels: Buffer }> {
  const pixels = await sharp(picture)
    .rotate()
    .flatten({ background: '#ffffff' })
    .resize(kWidth, kHeight, { fit: 'contain', background: '#ffffff' })
    .toColorspace('srgb')
    .removeAlpha()
    .raw()
    .toBuffer()
  const at = (index: number): Color => [pixels[index * 3]!, pixels[index * 3 + 1]!, pixels[index * 3 + 2]!]
  const outline = standsOut(at)
  const inside = outline.flatMap((isInside, index) => (isInside ? [perceived(at(index))] : []))
  // The middle value: folds, buttons and a shirt below a suit do not count.
  const middle = (channel: 0 | 1 | 2) =>
    inside.map((color) => color[channel]).sort((a, b) => a - b)[inside.length >> 1] ?? 0
  return { outline, color: [middle(0), middle(1), middle(2)], pixels }
}

/** The faintest difference that counts: white goods on a white ground differ by little more. */
const kLeastStep = 4

/**
 * The ground is what can be reached from the border and is like the border of the same row. A noisy ground, as in a
 * photo of a room, may differ more.
 */
function standsOut(at: (index: number) => Color): boolean[] {
  const rows = Array.from({ length: kHeight }, (_, row) => [row * kWidth, (row + 1) * kWidth - 1] as const)
  const noise = rows.reduce((sum, [left, right]) => sum + step(at(left), at(right)), 0) / kHeight
  const isGround = (index: number) =>
    rows[Math.floor(index / kWidth)]!.some((border) => step(at(index), at(border)) <= kLeastStep + noise)

  const outline = Array.from({ length: kWidth * kHeight }, () => true)
  const open = rows.flat()
  for (const index of open) outline[index] = false
  for (let index = open.pop(); index !== undefined; index = open.pop()) {
    const column = index % kWidth
    const neighbors = [
      index - kWidth,
      index + kWidth,
      column > 0 ? index - 1 : -1,
      column < kWidth - 1 ? index + 1 : -1,
    ]
    for (const next of neighbors) {
      if (!outline[next] || !isGround(next)) continue
      outline[next] = false
      open.push(next)
    }
  }
  return outline
}

const step = (one: Color, other: Color) =>
  Math.max(...one.map((value, channel) => Math.abs(value - other[channel]!)))

/** The share of what only one of them covers. */
function unlike(one: boolean[], other: boolean[]): number {
  let either = 0
  let both = 0
  one.forEach((isInside, index) => {
    if (isInside || other[index]) either += 1
    if (isInside && other[index]) both += 1
  })
  return either ? 1 - both / either : 1
}

/** Of all points, from 0 to 1. */
const difference = (one: Buffer, other: Buffer) =>
  one.reduce((sum, value, index) => sum + Math.abs(value - other[index]!), 0) / one.length / 255

const distance = (one: Color, other: Color) => Math.hypot(...one.map((value, index) => value - other[index]!))

function channels(hex: string): Color {
  const digits = hex.replace('#', '')
  return [0, 2, 4].map((start) => Number.parseInt(digits.slice(start, start + 2), 16)) as Color
}

/** OKLab: equal distances look equally far apart. */
function perceived(color: Color): Color {
  const [red, green, blue] = color.map((value) => {
    const part = value / 255
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  }) as Color
  const long = Math.cbrt(0.4122214708 * red + 0.5363325363 * green + 0.0514459929 * blue)
  const middle = Math.cbrt(0.2119034982 * red + 0.6806995451 * green + 0.1073969566 * blue)
  const short = Math.cbrt(0.0883024619 * red + 0.2817188376 * green + 0.6299787005 * blue)
  return [
    0.2104542553 * long + 0.793617785 * middle - 0.0040720468 * short,
    1.9779984951 * long - 2.428592205 * middle + 0.4505937099 * short,
    0.0259040371 * long + 0.7827717662 * middle - 0.808675766 * short,
  ]
}
