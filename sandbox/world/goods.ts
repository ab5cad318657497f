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
  /** Colors of walls, by name */
  walls: Record<string, string>
  scenes: (Scene & { file: string; walls?: string[] })[]
}

type Scene = {
  width: number
  height: number
  /** The places for goods: x, y, width and height. */
  spots: [number, number, number, number][]
  /** Goods hang in the middle of their place. Otherwise they stand on its lower edge. */
  hanging?: boolean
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
/** By name; a backdrop that comes with several walls has one for each, such as `square-rose`. */
export const scenes: ReadonlyMap<string, Scene & { file: string; wall?: string }> = new Map(
  art.scenes.flatMap(({ walls, ...scene }) => {
    const name = nameOf(scene.file)
    return (
      walls?.map((wall) => [`${name}-${wall}`, { ...scene, wall: art.walls[wall] }] as const) ?? [
        [name, scene] as const,
      ]
    )
  }),
)
export const prints = art.prints
export const catalogColors = Object.keys(art.colors)
export const tones: Record<string, Tones> = { ...art.colors, ...art.moreColors }
