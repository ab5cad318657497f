/** `href`: where a link leads, as written in the markup. */
export type MarkupNode = string | { tag: string; href?: string; children: MarkupNode[] }
type Element = Exclude<MarkupNode, string>

const kToken = /<!--[\s\S]*?(?:-->|$)|<(\/?)([a-z][\w-]*)(?:"[^"]*"|'[^']*'|[^'">])*>|<?[^<]*/gi
/** Elements without content of their own. */
const kVoid = ['br', 'hr', 'img', 'input', 'link', 'meta', 'wbr']
/** Elements whose content is no text for a reader. */
const kHidden = ['script', 'style', 'template', 'head', 'title', 'iframe', 'noscript']

const kEntities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00A0',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  hellip: '…',
  bull: '•',
  copy: '©',
  reg: '®',
  trade: '™',
}

function decodeEntity(entity: string, name: string) {
  if (!name.startsWith('#')) return kEntities[name] ?? entity
  const code = /^#x/i.test(name) ? Number.parseInt(name.slice(2), 16) : Number(name.slice(1))
  return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity
}

export const decodeEntities = (text: string) => text.replace(/&(#\d+|#x[\da-f]+|[a-z]+);/gi, decodeEntity)

const kHref = /\shref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]+))/i

function hrefOf(token: string) {
  const [, ...forms] = kHref.exec(token) ?? []
  const href = forms.find((form) => form !== undefined)
  return href === undefined ? undefined : { href: decodeEntities(href) }
}

/** Texts and the elements around them. Other attributes, comments and scripts are left out. */
export function parseMarkup(markup: string): MarkupNode[] {
  const root: Element = { tag: '', children: [] }
  const open = [root]
  const parent = () => open[open.length - 1] ?? root

  for (const [token, closing, name] of markup.matchAll(kToken)) {
    const tag = name?.toLowerCase()
    if (!tag) {
      if (token && !token.startsWith('<!--')) parent().children.push(decodeEntities(token))
    } else if (closing) {
      const index = open.findLastIndex((element) => element.tag === tag)
      if (index > 0) open.length = index
    } else {
      const element: Element = { tag, ...(tag === 'a' && hrefOf(token)), children: [] }
      if (!kHidden.includes(tag)) parent().children.push(element)
      if (!kVoid.includes(tag)) open.push(element)
    }
  }
  return root.children
}
