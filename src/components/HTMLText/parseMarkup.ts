/** `href`: where a link leads, as written in the markup. */
export type MarkupNode = string | { tag: string; href?: string; children: MarkupNode[] }
type Element = Exclude<MarkupNode, string>

const kToken = /<!--[\s\S]*?(?:-->|$)|<(\/?)([a-z][\w-]*)(?![\w-])(?:"[^"]*"|'[^']*'|[^'"<>])*>|<?[^<]*/gi
/** Elements below this many others count only by their content: drawn as they are, thousands would end the app. */
const kMaxDepth = 30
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
  const addText = (text: string) => {
    const { children } = parent()
    const last = children.length - 1
    if (typeof children[last] === 'string') children[last] += text
    else children.push(text)
  }

  for (const [token, closing, name] of markup.matchAll(kToken)) {
    const tag = name?.toLowerCase()
    if (!tag) {
      if (token && !token.startsWith('<!--')) addText(decodeEntities(token))
    } else if (closing) {
      const index = open.findLastIndex((element) => element.tag === tag)
      if (index > 0) open.length = index
    } else {
      const element: Element = { tag, ...(tag === 'a' && hrefOf(token)), children: [] }
      const isHidden = kHidden.includes(tag)
      if (!isHidden) parent().children.push(element)
      if (isHidden || (open.length < kMaxDepth && !kVoid.includes(tag))) open.push(element)
    }
  }
  return root.children
}
