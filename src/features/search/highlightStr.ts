import { literalPattern } from '@/utils/text'

export type HighlightPiece = { str: string; isHighlight: boolean }

/** Cuts a text into what was typed, in either case, and what was not. Joined, the pieces give the text. */
export function highlightStr(text: string | undefined, typed: string): HighlightPiece[] {
  const whole = { str: text ?? '', isHighlight: false }
  if (!typed || !whole.str) return [whole]
  const matches = whole.str.match(literalPattern(typed, 'gi')) ?? []
  return whole.str
    .split(literalPattern(typed, 'i'))
    .flatMap((str, index) => [
      { str, isHighlight: false },
      { str: matches[index] ?? '', isHighlight: true },
    ])
    .filter(({ str }) => str)
}
