/** Text that is safe to stand in a page as it is. */
export type Html = { html: string }

type Piece = Html | string | number | false | null | undefined | Piece[]

const kEntities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => kEntities[sign]!)

function write(piece: Piece): string {
  if (Array.isArray(piece)) return piece.map(write).join('')
  if (piece === undefined || piece === null || piece === false) return ''
  return typeof piece === 'object' ? piece.html : escapeHtml(String(piece))
}

/** Puts values into HTML as text; what is HTML itself stays so. */
export const html = (parts: TemplateStringsArray, ...values: Piece[]): Html => ({
  html: parts.map((part, index) => part + write(values[index])).join(''),
})

/** A script with a value in it. `</script>` in the value must not end the script. */
export const script = (parts: TemplateStringsArray, ...values: unknown[]): Html => ({
  html: `<script>${parts
    .map((part, index) => part + (index < values.length ? literal(values[index]) : ''))
    .join('')}</script>`,
})

const literal = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c')

export const money = (dollars: number) =>
  dollars.toLocaleString('en-US', { style: 'currency', currency: 'USD' })
