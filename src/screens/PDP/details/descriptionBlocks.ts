import { type MarkupNode, parseMarkup } from '@/components/HTMLText/parseMarkup'

/** One piece of running text; `marker` and `depth` tell its place in a list. */
export type DescriptionBlock = { content: MarkupNode[]; isHeading?: boolean; marker?: string; depth: number }
type Place = Omit<DescriptionBlock, 'content'>

const kInline = ['a', 'b', 'br', 'del', 'em', 'i', 's', 'small', 'span', 'strong', 'sub', 'sup', 'u']

const isInline = (node: MarkupNode): boolean =>
  typeof node === 'string' || (kInline.includes(node.tag) && node.children.every(isInline))

const isBlank = (node?: MarkupNode) => typeof node === 'string' && node.trim() === ''

/**
 * What a seller wrote about a product, as paragraphs and list items. Elements that do not belong into a description
 * count only by the text in them.
 */
export function descriptionBlocks(html: string): DescriptionBlock[] {
  const blocks: DescriptionBlock[] = []

  const walk = (nodes: MarkupNode[], place: Place, listTag?: string) => {
    let current: DescriptionBlock | undefined
    let count = 0
    for (const node of nodes) {
      if (typeof node === 'string' || isInline(node)) {
        if (!current && isBlank(node)) continue
        if (!current) {
          current = { ...place, content: [] }
          blocks.push(current)
          // Only the first text of an item stands beside its marker.
          place.marker = place.marker && ''
        }
        current.content.push(node)
        continue
      }
      current = undefined
      const { tag, children } = node
      if (tag === 'li') {
        count += 1
        walk(children, { depth: place.depth + 1, marker: listTag === 'ol' ? `${count}.` : '•' })
      } else if (/^h[1-6]$/.test(tag)) walk(children, { ...place, isHeading: true })
      else walk(children, place, tag)
    }
  }
  // Line breaks and indents of the source are blanks.
  walk(parseMarkup(html.replace(/[ \t\r\n\f]+/g, ' ').replace(/ ?(<br[^<>]*>) ?/gi, '$1')), { depth: 0 })
  return blocks
}
