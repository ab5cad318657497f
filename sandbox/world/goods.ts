import { readFileSync } from 'node:fs'
import { join } from 'node:path'

export type Good = {
  /** Its file in `art/goods`, without the ending. */
  name: string
  title: string
  categories: string[]
  /** May carry a printed pattern. */
  print: boolean
  /** The part for a closer look: x, y and width. */
  near: [number, number, number]
  /** What it fills of the picture: x, y, width and height. */
  box: [number, number, number, number]
}

type Art = {
  goods: { variants: (Omit<Good, 'name'> & { file: string })[] }[]
  colors: Record<string, Tones>
  moreColors: Record<string, Tones>
  prints: Record<string, string>
  scenes: { file: string; width: number; height: number; spots: [number, number, number, number][] }[]
}
export type Tones = { base: string; print?: string; [tone: string]: string | undefined }

export const kArtFolder = join(process.cwd(), 'art')

const art: Art = JSON.parse(readFileSync(join(kArtFolder, 'art.json'), 'utf8'))

const nameOf = (file: string) => file.replace(/^.*\/|\.svg$/g, '')

export const goods: ReadonlyMap<string, Good> = new Map(
  art.goods
    .flatMap((kind) => kind.variants)
    .map(({ file, ...good }) => [nameOf(file), { ...good, name: nameOf(file) }]),
)
export const scenes = new Map(art.scenes.map((scene) => [nameOf(scene.file), scene]))
export const prints = art.prints
export const catalogColors = Object.keys(art.colors)
export const tones: Record<string, Tones> = { ...art.colors, ...art.moreColors }
