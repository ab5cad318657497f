// Renders the app's own pictures from `art/` into `assets/`, and writes the registries that name them.
// Only what changed since the last run is made again.
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'

type Picture = {
  /** Pictures without a registry are used by the build alone, in one size: `scale` times theirs. */
  registry?: string
  key: string
  file: string
  scale?: number
  source: string
  width: number
  color?: string | null
  line?: number
}

const root = join(import.meta.dirname, '..')
const madeList = 'assets/.made.json'

const read = (path: string) => readFileSync(join(root, path), 'utf8')
function write(path: string, content: string | Uint8Array) {
  mkdirSync(dirname(join(root, path)), { recursive: true })
  writeFileSync(join(root, path), content)
}

/** Untouched when it is the same, or all that watch it would start anew. */
function writeModule(name: string, code: string) {
  const path = `src/theme/generated/${name}.ts`
  if (!existsSync(join(root, path)) || read(path) !== code) write(path, code)
}

function drawing({ source, width, color, line = 1.5 }: Picture) {
  const [set, icon] = source.split(':')
  if (!icon) return read(`art/${source}`)
  if (set === 'simple-icons') {
    return read(`node_modules/simple-icons/icons/${icon}.svg`).replace('<svg', `<svg fill="${color}"`)
  }
  // The line keeps its thickness in points, whatever the size of the icon.
  return read(`node_modules/lucide-static/icons/${icon}.svg`)
    .replaceAll('currentColor', `${color}`)
    .replace(/stroke-width="[^"]*"/, `stroke-width="${(line * 24) / width}"`)
}

function registries(pictures: Picture[]) {
  const groups = Object.entries(Object.groupBy(pictures, ({ registry }) => registry ?? ''))
  const entry = ({ key, file }: Picture) => `  ${key}: picture(require('../../../${file}')),\n`
  return [
    "import { picture } from '../picture'\n",
    ...groups.map(([name, group = []]) => `export const ${name} = {\n${group.map(entry).join('')}}\n`),
  ].join('\n')
}

/** Pictures that the app sends somewhere, as text: in a release build it cannot read its own files. */
async function encodings(pictures: Picture[]) {
  const entry = async ({ key, file }: Picture) => {
    const small = await sharp(join(root, file)).png({ colors: 16, dither: 0 }).toBuffer()
    return `  ${key}: '${small.toString('base64')}',\n`
  }
  return `export const encodedPictures = {\n${(await Promise.all(pictures.map(entry))).join('')}}\n`
}

const art: Record<'pictures' | 'more', Picture[]> = JSON.parse(read('art/art.json'))
const pictures = [...art.pictures, ...art.more.filter(({ file }) => file)]
const before: Record<string, string> = existsSync(join(root, madeList)) ? JSON.parse(read(madeList)) : {}
const made: Record<string, string> = {}
let count = 0

for (const picture of pictures) {
  const svg = drawing(picture)
  for (const scale of picture.registry ? [1, 2, 3] : [picture.scale ?? 1]) {
    const file = picture.registry && scale > 1 ? picture.file.replace('.png', `@${scale}x.png`) : picture.file
    if (made[file]) continue // two registries may share a picture
    const width = Math.round(picture.width * scale)
    made[file] = createHash('sha1').update(`${width} ${svg}`).digest('base64')
    if (made[file] === before[file] && existsSync(join(root, file))) continue
    write(
      file,
      new Resvg(svg, { fitTo: { mode: 'width', value: width }, font: { loadSystemFonts: false } })
        .render()
        .asPng(),
    )
    count += 1
  }
}

for (const file of Object.keys(before)) if (!made[file]) rmSync(join(root, file), { force: true })
write(madeList, JSON.stringify(made))

const registered = pictures.filter(({ registry }) => registry)
writeModule('pictures', registries(registered))
writeModule('encodedPictures', await encodings(registered.filter(({ key }) => key.startsWith('imageSearch'))))
console.log(`${count} of ${Object.keys(made).length} pictures rendered`)
