import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { kArtFolder } from '../world/goods.ts'
import { slug } from '../world/products.ts'

const fontFolder = join(process.cwd(), 'node_modules/@expo-google-fonts')

/** Hands of the brands that have no drawing of their own. */
const kHands = [
  {
    family: 'Montserrat',
    weight: 600,
    spacing: 9,
    width: 0.78,
    change: (name: string) => name.toUpperCase(),
  },
  { family: 'Crimson Pro', weight: 600, spacing: 0.5, width: 0.48, change: (name: string) => name },
  { family: 'Lexend', weight: 400, spacing: 1, width: 0.58, change: (name: string) => name.toLowerCase() },
]

export const kBrandFonts = [
  'montserrat/600SemiBold/Montserrat_600SemiBold.ttf',
  'crimson-pro/600SemiBold/CrimsonPro_600SemiBold.ttf',
  'lexend/400Regular/Lexend_400Regular.ttf',
].map((file) => join(fontFolder, file))

const kSize = 36
const escaped = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** The name of a brand in white, as it stands on pictures. */
export function drawBrandName(name: string): string {
  const file = join(kArtFolder, `app/brand-${slug(name)}.svg`)
  if (existsSync(file)) return readFileSync(file, 'utf8').replaceAll('#222222', '#ffffff')

  const seed = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)
  const { family, weight, spacing, width, change } = kHands[seed % kHands.length]!
  const text = change(name)
  const box = Math.round(text.length * (kSize * width + spacing))
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${box} 48"><text x="${(box + spacing) / 2}" y="36" text-anchor="middle" font-family="${family}" font-weight="${weight}" font-size="${kSize}" letter-spacing="${spacing}" fill="#ffffff">${escaped(text)}</text></svg>`
}
