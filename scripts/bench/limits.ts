type Limit = { most: number; unit?: string }

/** What is measured, and the most that it may come to. Without a unit it is a multiple of what stands beside it. */
export const kLimits = {
  "start to Home's first goods, beside the floor": { most: 1.65 },
  'start to first product, beside the floor': { most: 2 },
  'JavaScript before the first screen, beside the floor': { most: 1.76 },
  fonts: { most: 200, unit: ' KB' },
  'requests sent twice before Home is usable': { most: 0 },
  "longest task while the other tabs are made, beside that of the floor's start": { most: 0.35 },

  "search to products, beside the floor's start": { most: 1 },
  "tile to product page, beside the floor's start": { most: 0.7 },
  '"Add to Bag" to its message, beside the floor\'s start': { most: 0.5 },
  'slowest press until the next picture, beside one at the floor': { most: 2.1 },

  'layout shift': { most: 0.02 },

  'longest tasks while 500 products scroll by, beside the floor': { most: 2 },
  'longest tasks while Discover scrolls through 750, beside the floor': { most: 2.3 },
  'longest tasks while Home scrolls by, beside the floor': { most: 0.6 },
  'memory added by a second pass': { most: 5, unit: ' MB' },

  'memory after 50 products, beside the first ten': { most: 10, unit: ' MB' },

  'records of 96 products, beside reading their JSON': { most: 5 },
  'records of ten such pages': { most: 50 },
  'records of 250 orders, beside reading their JSON': { most: 5 },
  '1,000 orders, beside 250': { most: 4.5 },
} satisfies Record<string, Limit>

let missed = 0
export const isMissed = () => missed > 0

/** Says what was measured beside its limit. */
export function print(what: keyof typeof kLimits, value: number, detail = '') {
  const { most, unit = '' }: Limit = kLimits[what]
  const isMet = value <= most
  if (!isMet) missed += 1
  const name = [what, detail].filter(Boolean).join(', ')
  console.log(`${isMet ? '✓' : '✗'} ${name}: ${Number(value.toPrecision(3))}${unit} (at most ${most}${unit})`)
}
