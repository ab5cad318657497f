import { lexer, type MarkedToken, type Token, type Tokens } from 'marked'
import { View } from 'react-native'
import { HTMLText } from '../HTMLText'
import { renderInOrder } from '../renderInOrder'
import { Text } from '../Text'
import { renderInline } from './renderInline'
import { $markdown } from './styles'

/** Text from outside, drawn in the body style. Its links lead where an `InlineLink` does. */
export const Markdown = ({ text }: { text: string }) => (
  <View style={$markdown.blocks}>{renderBlocks(lexer(text))}</View>
)

const renderBlocks = (tokens: Token[]) => renderInOrder(tokens as MarkedToken[], renderBlock)

function renderBlock(token: MarkedToken) {
  switch (token.type) {
    case 'paragraph':
    case 'text':
      return <Text>{renderInline(token.tokens ?? [token], 'body')}</Text>
    case 'heading':
      return (
        <Text type="bodySemiBold" accessibilityRole="header">
          {renderInline(token.tokens, 'bodySemiBold')}
        </Text>
      )
    case 'list':
      return <View style={$markdown.list}>{renderListItems(token)}</View>
    case 'table':
      return <View style={$markdown.list}>{renderTableRows(token)}</View>
    case 'blockquote':
      return <View style={[$markdown.blocks, $markdown.quote]}>{renderBlocks(token.tokens)}</View>
    case 'code':
      return <Text text={token.text} />
    case 'html':
      return <HTMLText body={token.text.trim()} />
    case 'hr':
      return <View style={$markdown.rule} />
    default:
      return null
  }
}

const renderListItems = ({ items, ordered, start }: Tokens.List) =>
  renderInOrder(items, ({ tokens }, index) => (
    <View style={$markdown.row}>
      <Text text={ordered ? `${Number(start) + index}.` : '•'} />
      <View style={[$markdown.cell, $markdown.list]}>{renderBlocks(tokens)}</View>
    </View>
  ))

const renderTableRows = ({ header, rows }: Tokens.Table) =>
  renderInOrder([header, ...rows], (cells) => (
    <View style={$markdown.row}>{renderInOrder(cells, renderCell)}</View>
  ))

function renderCell({ header, tokens }: Tokens.TableCell) {
  const type = header ? 'bodySemiBold' : 'body'
  return (
    <Text type={type} style={$markdown.cell}>
      {renderInline(tokens, type)}
    </Text>
  )
}
