import { Children, isValidElement, type ReactNode } from 'react'
import { type TxKey, type TxOptions, translate } from '@/i18n'

export type Words = {
  /** Key of the text to show; `text`, then the children, stand in when it is empty. */
  tx?: TxKey
  txOptions?: TxOptions
  text?: string
  children?: ReactNode
}

type Piece = {
  words: string
  /** A link or a button */
  isControl?: boolean
  /** Struck through */
  isFormer?: boolean
}

export const wordsOf = ({ tx, txOptions, text, children }: Words): ReactNode =>
  (tx && translate(tx, txOptions)) || text || children

/** What stands in a text, one after the other. */
export const piecesOf = (words: ReactNode): Piece[] =>
  Children.toArray(words).flatMap((child): Piece | Piece[] => {
    if (!isValidElement<Words & { strikethrough?: boolean }>(child)) return { words: String(child) }
    const { props } = child
    const pieces = piecesOf(wordsOf(props))
    const isControl = 'onPress' in props || 'to' in props
    if (!isControl && !props.strikethrough) return pieces
    return {
      words: pieces.map((piece) => piece.words).join(''),
      isControl,
      isFormer: props.strikethrough,
    }
  })

/** "120 points, was 150, with this purchase": what is struck through is told after what has taken its place. */
export function spokenWords(pieces: Piece[]) {
  const told = ['']
  let former = ''
  for (const { words, isFormer } of pieces) {
    if (isFormer) former = translate('a11y.product.originalPrice', { price: words.trim() })
    else {
      told.push(told.pop() + words)
      if (!former || !words.trim()) continue
      told.push(former, '')
      former = ''
    }
  }
  return [...told, former]
    .map((part) => part.replace(/\s+/g, ' ').trim())
    .filter(Boolean)
    .join(', ')
}
