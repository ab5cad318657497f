/** The address of a page without what may tell of the shopper: its query and its fragment. */
const plainAddress = (address: string) => address.split(/[?#]/, 1)[0] ?? ''

/** What tells apart the pages that one route shows: the first of these parameters that is given. */
const kTellingParameters: Record<string, string[]> = {
  external: ['uri'],
  'modal/external': ['uri'],
  collection: ['title', 'categoryId'],
  landing: ['landingId'],
}

type ScreenParameters = Record<string, unknown>

function pageName(name: string, parameters: ScreenParameters) {
  if (/^https?:/.test(name)) return plainAddress(name)
  const telling = kTellingParameters[name]
  if (!telling) return name
  return `${name}:${telling.map((key) => parameters[key]).find((value) => value != null) ?? 'unknown'}`
}

/** How a screen that the shopper sees is reported. */
export function screenView(name: string, given: ScreenParameters = {}, customerId?: string) {
  const parameters = typeof given.uri === 'string' ? { ...given, uri: plainAddress(given.uri) } : given
  const page = pageName(name, parameters)
  const texts = Object.entries(parameters)
    .filter(([, value]) => typeof value !== 'function')
    .map(([key, value]) => [key, String(value)])
  const data: Record<string, string> = {
    pageName: page,
    ...Object.fromEntries(texts),
    ...(customerId && { customerId }),
  }
  return { page, data }
}
