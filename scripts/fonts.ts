// Cuts the app's fonts down to the letters of Western languages and packs them for the browser.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { basename, join } from 'node:path'

const require = createRequire(import.meta.url)
const subsetFont: (font: Buffer, letters: string, options: object) => Promise<Buffer> = require('subset-font')

const root = join(import.meta.dirname, '..')
const folder = join(root, 'assets/fonts')

const range = (from: number, to: number) =>
  String.fromCodePoint(...Array.from({ length: to - from + 1 }, (_, index) => from + index))
const letters = `${range(0x20, 0x7e)}${range(0xa0, 0xff)}${range(0x2010, 0x2027)}ıŁłŒœŠšŸŽž‹›€™−`

const faces = readFileSync(join(root, 'src/platform/fonts/faces.ts'), 'utf8')
mkdirSync(folder, { recursive: true })
for (const [file] of faces.matchAll(/@expo-google-fonts\S+\.ttf/g)) {
  const cut = await subsetFont(readFileSync(require.resolve(file)), letters, { targetFormat: 'woff2' })
  writeFileSync(join(folder, `${basename(file, '.ttf')}.woff2`), cut)
}
