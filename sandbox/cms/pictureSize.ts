import { drawingInWords } from '../images/choose.ts'
import { fullSize } from '../images/draw.ts'
import { hasArtwork } from '../services/images.ts'

/** The size of a picture that is described in words. */
export function pictureSize(text: string): { width: number; height: number } {
  const [width, height] = fullSize(drawingInWords(text.trim().split(/\s+/), hasArtwork))
  return { width, height }
}
