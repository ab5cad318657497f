import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { goods, kArtFolder, prints, scenes, tones } from '../world/goods.ts'
import { drawBrandName, kFrameHeight, kFrameWidth } from './brandName.ts'

/** One good in a color, with a printed pattern where `print` names one. */
export type Piece = { good: string; tone: string; print?: string }

export type Drawing =
  | { kind: 'good'; piece: Piece; near?: boolean }
  | { kind: 'cloth'; piece: Piece }
  | { kind: 'scene'; scene: string; pieces: Piece[] }
  | { kind: 'app'; name: string }
  | { kind: 'brand'; name: string; framed: boolean }

const texts = new Map<string, string>()

function read(name: string): string {
  let text = texts.get(name)
  if (text === undefined) {
    text = readFileSync(join(kArtFolder, name), 'utf8')
    texts.set(name, text)
  }
  return text
}

const fill = (svg: string, values: Record<string, string | undefined>) =>
  svg.replace(/\{\{(\w+)\}\}/g, (_, key) => values[key] ?? '')

const kDarkTones = ['black', 'navy', 'indigo', 'purple', 'burgundy']

function drawPiece({ good, tone, print }: Piece, id: string): string {
  const values: Record<string, string | undefined> = {
    accent: kDarkTones.includes(tone) ? '#e9e2d6' : '#27334f',
    ...tones[tone],
    id,
  }
  values.print = prints[print ?? values.print ?? '']
  const svg = read(`goods/${good}.svg`)
  return fill(fill(svg, values), values) // prints have tokens too
}

const frame = (box: (number | string)[], content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box.join(' ')}">${content}</svg>`

export function draw(drawing: Drawing): string {
  if (drawing.kind === 'app') return read(`app/${drawing.name}.svg`)
  if (drawing.kind === 'brand') return drawBrandName(drawing.name, drawing.framed)
  if (drawing.kind === 'scene') return drawScene(drawing.scene, drawing.pieces)

  const [x, y, width] = goods.get(drawing.piece.good)!.near
  const content = `${read('goods/ground.svg')}${drawPiece(drawing.piece, 'g')}`
  if (drawing.kind === 'good') {
    return frame(drawing.near ? [x, y, width, width * 1.25] : [0, 0, 400, 500], content)
  }
  // No edge of the piece is in sight this close.
  return frame([x + width * 0.12, y + width * 0.35, width * 0.76, width * 0.95], content)
}

function drawScene(name: string, pieces: Piece[]): string {
  const { file, wall, spots, hanging } = scenes.get(name)!
  const placed = pieces.slice(0, spots.length).map((piece, index) => {
    const [x, y, width, height] = spots[index]!
    const place = `x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${goods.get(piece.good)!.box.join(' ')}"`
    return drawPiece(piece, `g${index}`).replace(
      /<svg[^>]*>/,
      `<svg ${place} preserveAspectRatio="xMid${hanging ? 'YMid' : 'YMax'} meet" overflow="visible">`,
    )
  })
  return fill(read(file), { wall }).replace(/<\/svg>\s*$/, `${placed.join('')}</svg>`)
}

/** Width and height of the picture that nothing is larger than. */
export function fullSize(drawing: Drawing): [width: number, height: number] {
  if (drawing.kind === 'scene') {
    const { width, height } = scenes.get(drawing.scene)!
    return [width * 3, height * 3]
  }
  if (drawing.kind !== 'app' && drawing.kind !== 'brand') return [800, 1000]
  // Without a drawing: the CMS tells the size of every card's name before any of them is asked for.
  if (drawing.kind === 'brand' && drawing.framed) return [kFrameWidth * 4, kFrameHeight * 4]
  const box = /viewBox="\S+ \S+ (\S+) (\S+)"/.exec(draw(drawing))
  return [Math.round(Number(box?.[1] ?? 100) * 4), Math.round(Number(box?.[2] ?? 100) * 4)]
}
