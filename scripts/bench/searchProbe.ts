import { productIndex } from '@/services/partner/normalizers/productIndex'
import { timeOf } from './timeOf'

// Runs in the browser, put there by `search.ts`.

const kPages = 10
const kPageSize = 96
/** Browsers measure no less than a tenth of a millisecond. */
const kTimes = 20

async function measureSearch(url: string, headers: Record<string, string>) {
  const texts = await Promise.all(
    Array.from({ length: kPages }, async (_, index) => {
      const response = await fetch(`${url}/search?pagesize=${kPageSize}&page=${index + 1}`, { headers })
      return response.text()
    }),
  )
  const [first, ...others] = texts.map((text) => JSON.parse(text))
  return {
    parse: timeOf(() => JSON.parse(texts[0]!), kTimes),
    normalize: timeOf(() => productIndex(first), kTimes),
    normalizeTen: timeOf(() => [first, ...others].map((answer) => productIndex(answer))),
  }
}

Object.assign(globalThis, { measureSearch })
