import type { StyleProp, TextStyle } from 'react-native'
import type { TextType } from '@/theme/typography'
import { isIOS } from '@/utils/platform'
import { type ComponentProp, renderComponentProp } from '../renderComponentProp'
import { Text, type TextProps } from '../Text'
import { type MarkupNode, parseMarkup } from './parseMarkup'

export type HTMLTextProps = Omit<TextProps, 'tx' | 'text' | 'children'> & {
  /** Text with inline marks: "strong" and "strikethrough" are shown, other elements only by their content. */
  body?: string
  /** Drawn inside the text, before and after the marked-up part. */
  PrefixComponent?: ComponentProp
  SuffixComponent?: ComponentProp
}

export function HTMLText({
  body = '',
  type,
  style,
  PrefixComponent,
  SuffixComponent,
  ...rest
}: HTMLTextProps) {
  return (
    <Text {...rest} type={type} style={style}>
      {renderComponentProp(PrefixComponent)}
      {parseMarkup(body).map((node, index) => renderNode(node, { type, style }, String(index)))}
      {renderComponentProp(SuffixComponent)}
    </Text>
  )
}

type Look = { type?: TextType | null; style?: StyleProp<TextStyle> }

function renderNode(node: MarkupNode, look: Look, key: string) {
  if (typeof node === 'string') return node
  if (node.tag === 'br') return '\n'
  return (
    <Text
      key={key}
      type={look.type}
      strikethrough={node.tag === 'strikethrough'}
      style={[look.style, node.tag === 'strong' && $strong]}
    >
      {node.children.map((child, index) => renderNode(child, look, `${key}-${index}`))}
    </Text>
  )
}

const $strong: TextStyle = { fontWeight: isIOS ? '600' : '800' }
