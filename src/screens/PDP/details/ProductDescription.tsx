import type { TextStyle } from 'react-native'
import { StyleSheet, View } from 'react-native'
import type { MarkupNode } from '@/components/HTMLText/parseMarkup'
import { InlineLink } from '@/components/InlineLink'
import { Text } from '@/components/Text'
import { parsePageAddress } from '@/platform/webPage'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'
import { type DescriptionBlock, descriptionBlocks } from './descriptionBlocks'

const kListIndent = 5

/** Text that a seller has written in HTML. */
export const ProductDescription = ({ description = '' }: { description?: string }) => (
  <View style={$description.container}>
    {descriptionBlocks(description).map((block, index) => (
      <Block key={index} {...block} />
    ))}
  </View>
)

function Block({ content, isHeading, marker, depth }: DescriptionBlock) {
  const type = isHeading ? 'bodyMedium' : 'body'
  const text = (
    <Text type={type} secondary style={$description.text}>
      {content.map(renderNode)}
    </Text>
  )
  if (marker === undefined) return text
  return (
    <View style={[$description.item, { paddingLeft: depth * kListIndent }]}>
      <Text secondary text={marker} style={$description.marker} />
      {text}
    </View>
  )
}

function renderNode(node: MarkupNode, index: number) {
  if (typeof node === 'string') return node
  if (node.tag === 'br') return '\n'
  const children = node.children.map(renderNode)
  if (node.tag === 'a' && parsePageAddress(node.href)?.protocol === 'https:') {
    return (
      <InlineLink key={index} secondary to={node.href}>
        {children}
      </InlineLink>
    )
  }
  return (
    <Text key={index} type={null} secondary style={$marks[node.tag]}>
      {children}
    </Text>
  )
}

const medium: TextStyle = { fontFamily: typography.bodyMedium.fontFamily }
const underlined: TextStyle = { textDecorationLine: 'underline' }
const struck: TextStyle = { textDecorationLine: 'line-through' }

const $marks: Record<string, TextStyle | undefined> = {
  b: medium,
  strong: medium,
  em: { fontStyle: 'italic' },
  i: { fontStyle: 'italic' },
  u: underlined,
  s: struck,
  del: struck,
}

const $description = StyleSheet.create({
  container: { paddingBottom: spacing.medium },
  text: { flexShrink: 1 },
  item: { flexDirection: 'row', gap: spacing.extraSmall },
  marker: { minWidth: spacing.small },
})
