/*
 * Decides what a picture shows and returns a description of it, without drawing anything. One way
 * in starts from a product and its color, the other from the words of an address, and both settle
 * material and tone in the same helper. Where several choices are open, a seed picks by remainder,
 * so equal input gives an equal picture.
 */
import type { Product } from '../types.ts'
import { goods, prints, scenes, tones } from '../world/goods.ts'
import { chooseDrawing } from '../world/makeProduct.ts'
import { colorOf, slug } from '../world/products.ts'
import type { Drawing, Piece } from './draw.ts'

/** What a color looks like on some materials. */
const materials: [goods: RegExp, tones: Record<string, string>][] = [
  [/^(jeans|jacket-denim|shirt-work)/, { blue: 'denim', navy: 'indigo' }],
  [/^(jewelry|watch|frame|lamp)/, { yellow: 'gold', gray: 'silver' }],
]

/** The picture of a product in one of its colors; undefined when it does not come in this one. */
export function drawingOfProduct(
  product: Product,
  color: string | undefined,
  near: boolean,
): Drawing | undefined {
  const colors = colorOf(product.options)?.map(slug)
  // A product with colors needs one of them, given as a slug; a product without any accepts just
  // undefined.
  if (color === undefined ? colors?.length : !colors?.includes(color)) return undefined
  // A tone after the slash outranks the requested color: `lamp/gold` stays gold.
  const [good = '', fixedTone] = product.drawing.split('/')
  return { kind: 'good', piece: pieceOf(good, fixedTone ?? color ?? '', product.id), near }
}

function pieceOf(good: string, color: string, seed: number): Piece {
  // With three prints, a seed of 7 takes the one at index 1.
  if (color === 'multi' && goods.get(good)?.print) {
    const names = Object.keys(prints)
    return { good, tone: 'multi', print: names[seed % names.length] }
  }
  const tone = materials.find(([pattern]) => pattern.test(good))?.[1][color] ?? color
  const plain = Object.keys(tones).filter((name) => name !== 'multi')
  // A tone that is unknown, empty or an unprintable `multi` gives way to a plain one chosen by the
  // seed.
  return { good, tone: tone !== 'multi' && tones[tone] ? tone : plain[seed % plain.length]! }
}

/** Reads the words of `drawnPicture`. */
export function drawingInWords(parts: string[], hasArtwork: (name: string) => boolean): Drawing {
  const [first = ''] = parts
  // Brands come first and are matched on the joined words, since a name such as `Alder & Finch`
  // spans several parts.
  const [, brandForm, brand] = /^(brand|nameplate)-(.+)$/.exec(parts.join(' ')) ?? []
  if (brand) return { kind: 'brand', name: brand, framed: brandForm === 'nameplate' }
  const [, clothColor] = /^cloth-(\w+)$/.exec(first) ?? []
  if (clothColor) {
    const [, good = ''] = parts
    return { kind: 'cloth', piece: pieceOf(goods.has(good) ? good : 'sweater-roll', clothColor, 0) }
  }
  if (scenes.has(first)) {
    // A word that names no piece still takes its place in the scene, as a beige dress.
    const pieces = parts.slice(1).map((part) => pieceInWords(part) ?? pieceOf('dress', 'beige', 0))
    return { kind: 'scene', scene: first, pieces }
  }
  if (parts.length === 1 && hasArtwork(first)) return { kind: 'app', name: first }
  const piece = pieceInWords(first)
  if (parts.length === 1 && piece) return { kind: 'good', piece }

  const text = parts.join(' ').toLowerCase()
  // The seed is the sum of the letters' codes: `ab` gives 97 + 98 = 195.
  const seed = [...text].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)
  const color = Object.keys(tones).find((name) => text.includes(name)) ?? ''
  return { kind: 'good', piece: pieceOf(chooseDrawing(text, [], seed), color, seed) }
}

/** `bag-saddle-brown` */
function pieceInWords(text: string): Piece | undefined {
  // Split at the last hyphen, because goods may contain hyphens themselves: here `bag-saddle` and
  // `brown`.
  const end = text.lastIndexOf('-')
  const [good, color] = [text.slice(0, end), text.slice(end + 1)]
  if (!goods.has(good) || !tones[color]) return undefined
  // A printed good in `multi` leaves `print` open here, where `pieceOf` would set the first one.
  return color === 'multi' && goods.get(good)?.print ? { good, tone: color } : pieceOf(good, color, 0)
}
