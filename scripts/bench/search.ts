import { sandboxConfig } from '../../sandbox/config.ts'
import { withProbe } from './probes.ts'

export type SearchResult = {
  /** Making our records of a page of 96 products, as a multiple of reading its answer as JSON. */
  toParse: number
  /** The same for ten pages, still beside the reading of one. */
  tenToParse: number
  /** Milliseconds */
  times: { parse: number; normalize: number; normalizeTen: number }
}

/** How much the records of products cost beside reading the answer that they are made of. */
export const benchSearch = (): Promise<SearchResult> =>
  withProbe('search', async (page, { port }) => {
    const { PARTNER_URL, PARTNER_KEY } = sandboxConfig(port)
    const headers = { 'Ocp-Apim-Subscription-Key': PARTNER_KEY!, 'X-KVO-Source': 'app' }
    const times = await page.evaluate((values) => (globalThis as any).measureSearch(...values), [
      PARTNER_URL!,
      headers,
    ] as const)
    const { parse, normalize, normalizeTen } = times
    return { toParse: normalize / parse, tenToParse: normalizeTen / parse, times }
  })
