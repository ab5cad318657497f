import type { MarkedToken, Token } from 'marked'
import type { ReactNode } from 'react'
import { Text as InheritingText } from 'react-native'
import { scaleText } from '@/platform/textSize'
import { type TextType, typography } from '@/theme/typography'
import { decodeEntities, HTMLText } from '../HTMLText'
import { InlineLink } from '../InlineLink'
import { renderInOrder } from '../renderInOrder'
import { $markdown } from './styles'

/** The words of one block with their marks. `type` is that of the text around them. */
export const renderInline = (tokens: Token[], type: TextType): ReactNode =>
  renderInOrder(tokens as MarkedToken[], (token) => renderToken(token, type))

function renderToken(token: MarkedToken, type: TextType) {
  switch (token.type) {
    case 'strong':
      return (
        <InheritingText style={scaleText(typography.bodySemiBold)}>
          {renderInline(token.tokens, 'bodySemiBold')}
        </InheritingText>
      )
    case 'em':
    case 'del':
      return <InheritingText style={$markdown[token.type]}>{renderInline(token.tokens, type)}</InheritingText>
    case 'link': {
      const label = token.tokens.map(plainText).join('')
      const to = token.autolink ? token.href : decodeEntities(token.href)
      return label ? <InlineLink type={type} text={label} to={to} state={{ title: '' }} /> : null
    }
    case 'html':
      return <HTMLText type={type} body={token.text} />
    default:
      return plainText(token)
  }
}

function plainText(piece: Token): string {
  const token = piece as MarkedToken
  switch (token.type) {
    case 'text':
      return decodeEntities(token.text)
    case 'codespan':
    case 'escape':
      return token.text
    case 'br':
      return '\n'
    case 'strong':
    case 'em':
    case 'del':
      return token.tokens.map(plainText).join('')
    default:
      return ''
  }
}
