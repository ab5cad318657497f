import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import { kArtFolder } from '../world/goods.ts'
import { slug } from '../world/products.ts'

const fontFolder = join(process.cwd(), 'node_modules/@expo-google-fonts')

export const kBrandFonts = [
  'montserrat/600SemiBold/Montserrat_600SemiBold.ttf',
  'crimson-pro/600SemiBold/CrimsonPro_600SemiBold.ttf',
  'lexend/400Regular/Lexend_400Regular.ttf',
].map((file) => join(fontFolder, file))

/** Hands of the brands that have no drawing of their own, all with equally high letters. */
const kHands = [
  { font: 'font-family="Montserrat" font-weight="600" font-size="24" letter-spacing="3"', upper: true },
  { font: 'font-family="Crimson Pro" font-weight="600" font-size="28"' },
  { font: 'font-family="Lexend" font-size="25" letter-spacing=".5"' },
]

/** On cards, names stand in the middle of a frame that has the same size for all of them. */
export const [kFrameWidth, kFrameHeight] = [128, 64]
const kLineHeight = 28

const names = new Map<string, string>()

/** The name of a brand in white, as it stands on pictures: cut out closely, or in its frame. */
export function drawBrandName(name: string, framed = false): string {
  const key = `${framed} ${name}`
  let drawing = names.get(key)
  if (!drawing) {
    drawing = framed ? drawFramed(name) : drawCutOut(name)
    names.set(key, drawing)
  }
  return drawing
}

const svg = (box: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}">${content}</svg>`

function drawCutOut(name: string) {
  const letters = writeLetters(name, [name])
  const { x, y, width, height } = measure(letters)
  return svg(`${x} ${y} ${width} ${height}`, letters)
}

function drawFramed(name: string) {
  const letters = writeLetters(name, breakLines(name))
  const { x, y, width, height } = measure(letters)
  const scale = Math.min(1, kFrameWidth / width, kFrameHeight / height)
  const left = kFrameWidth / 2 - (x + width / 2) * scale
  const top = kFrameHeight / 2 - (y + height / 2) * scale
  const placed = `<g transform="translate(${left} ${top}) scale(${scale})">${letters}</g>`
  return svg(`0 0 ${kFrameWidth} ${kFrameHeight}`, placed)
}

function measure(letters: string) {
  const font = { loadSystemFonts: false, fontFiles: kBrandFonts }
  // Larger than any name, or what lies outside would not count.
  const box = new Resvg(svg('-500 -100 1000 200', letters), { font }).getBBox()
  return box?.width ? box : { x: 0, y: 0, width: kFrameWidth, height: kFrameHeight } // letters that no font has
}

/** The drawing of the brand when there is one, else its name in a hand that stays the same. */
function writeLetters(name: string, lines: string[]): string {
  const file = join(kArtFolder, `app/brand-${slug(name)}.svg`)
  if (existsSync(file)) {
    const [, drawn = ''] = /<svg[^>]*>(.*)<\/svg>/s.exec(readFileSync(file, 'utf8')) ?? []
    return drawn.replaceAll('#222222', '#ffffff')
  }
  const seed = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)
  const { font, upper } = kHands[seed % kHands.length]!
  const written = lines.map((line, index) => {
    const text = (upper ? line.toUpperCase() : line).replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`)
    return `<text y="${index * kLineHeight}" text-anchor="middle" fill="#ffffff" ${font}>${text}</text>`
  })
  return written.join('')
}

const kLongestLine = 9

/** In two lines of about the same length when it is a long one. */
function breakLines(name: string): string[] {
  if (name.length <= kLongestLine) return [name]
  const blanks = [...name.matchAll(/ /g)].map(({ index }) => index)
  const middle = name.length / 2
  const [nearest] = blanks.sort((one, other) => Math.abs(one - middle) - Math.abs(other - middle))
  return nearest === undefined ? [name] : [name.slice(0, nearest), name.slice(nearest + 1)]
}
