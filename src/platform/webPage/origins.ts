/** Which addresses a page inside the app may have. */

const isLocalHost = (host: string) => host === 'localhost' || host.endsWith('.localhost')

/** The address of a web page that is safe to open: encrypted, or a page of this very machine. */
export function parsePageAddress(address: unknown): URL | undefined {
  if (typeof address !== 'string' || !URL.canParse(address)) return undefined
  const url = new URL(address)
  const safe = url.protocol === 'https:' || (url.protocol === 'http:' && isLocalHost(url.hostname))
  return safe ? url : undefined
}

export const isLocalPage = (address: string) => isLocalHost(parsePageAddress(address)?.hostname ?? '')

export function isSameOrigin(address: unknown, other: unknown) {
  const origin = parsePageAddress(address)?.origin
  return origin !== undefined && origin === parsePageAddress(other)?.origin
}

/** Patterns are origins; `https://*.example.com` stands for every name below that one. */
export function isAllowedOrigin(address: unknown, patterns: string[]) {
  const url = parsePageAddress(address)
  return url !== undefined && patterns.some((pattern) => matches(url, pattern))
}

function matches(url: URL, pattern: string) {
  // Taken out before parsing: some parsers keep a "*" in a host, others make "%2A" of it.
  const plain = pattern.replace('://*.', '://')
  const allowed = parsePageAddress(plain)
  if (allowed?.protocol !== url.protocol || allowed.port !== url.port) return false
  return plain === pattern ? url.hostname === allowed.hostname : url.hostname.endsWith(`.${allowed.hostname}`)
}
