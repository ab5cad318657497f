// npm run bench [-- starts roads shifts scrolls memory records]: all of them unless some are named.
import { chromium } from '@playwright/test'
import { browserPath, kBrowserArgs } from '../../e2e/browser.ts'
import { makeFloorPage } from './floorPage.ts'
import { benchOrders, kOrdersLimits } from './orders.ts'
import { kCategory, serve } from './phone.ts'
import { measureMemory, measureShifts, timeRoads } from './roads.ts'
import { timeScrolls } from './scrolls.ts'
import { benchSearch, kSearchLimits } from './search.ts'
import { compareStarts, watchStart } from './starts.ts'

let missed = 0

function print(what: string, value: number, limit: number, unit = '') {
  const isMet = value <= limit
  if (!isMet) missed += 1
  console.log(
    `${isMet ? '✓' : '✗'} ${what}: ${Number(value.toPrecision(3))}${unit} (at most ${limit}${unit})`,
  )
}

const app = await serve(process.env.WEB_ROOT ?? 'dist/web')
const floor = await serve(await makeFloorPage(app.origin, kCategory))
const browser = await chromium.launch({ executablePath: await browserPath(), args: kBrowserArgs })
const stage = { browser, app: app.origin, floor: floor.origin }
let slowStarts: Awaited<ReturnType<typeof compareStarts>> | undefined

const benches = {
  async starts() {
    slowStarts = await compareStarts(stage, 4)
    const speeds = { slowed: slowStarts, 'full speed': await compareStarts(stage, 1) }
    for (const [speed, { home, listing, floor }] of Object.entries(speeds)) {
      console.log(
        `  ${speed}: Home ${Math.round(home)}, listing ${Math.round(listing)}, floor ${Math.round(floor)} ms`,
      )
      print(`start to Home's first goods, beside the floor, ${speed}`, home / floor, 1.65)
      print(`start to first product, beside the floor, ${speed}`, listing / floor, 1.87)
    }
    const { scripts } = slowStarts
    print(
      'JavaScript before the first screen, beside the floor',
      Math.max(scripts.home, scripts.listing) / scripts.floor,
      1.76,
    )
    const { fonts, repeated, longestTask } = await watchStart(stage)
    print('fonts', fonts / 1000, 200, ' KB')
    print(`requests sent twice before Home is usable ${repeated.join(', ')}`.trim(), repeated.length, 0)
    print('longest task while the other tabs are made', longestTask, 110, ' ms')
  },
  async roads() {
    const start = (slowStarts ?? (await compareStarts(stage, 4))).floor
    const { search, product, add, press } = await timeRoads(stage)
    print("search to products, beside the floor's start", search / start, 1)
    print("tile to product page, beside the floor's start", product / start, 0.7)
    print(`"Add to Bag" to its message, beside the floor's start`, add / start, 0.5)
    print('slowest press, until the next picture', press, 110, ' ms')
  },
  async shifts() {
    for (const [page, shift] of Object.entries(await measureShifts(stage)))
      print(`layout shift, ${page}`, shift, 0.02)
  },
  async scrolls() {
    const { listing, discover, home, floor } = await timeScrolls(stage)
    console.log(`  the floor's longest task while it scrolls: ${floor} ms`)
    print('longest task while 500 products scroll by', listing.task, 50, ' ms')
    print('longest task while Discover scrolls through 750', discover, 55, ' ms')
    print('longest task while Home scrolls by', home, 50, ' ms')
    print('memory added by a second pass', listing.growth, 5, ' MB')
  },
  memory: async () =>
    print('memory after 50 products, beside the first ten', await measureMemory(stage), 10, ' MB'),
  async records() {
    const search = await benchSearch()
    print('records of 96 products, beside reading their JSON', search.toParse, kSearchLimits.toParse)
    print('records of ten such pages', search.tenToParse, kSearchLimits.tenToParse)
    const orders = await benchOrders()
    print('records of 250 orders, beside reading their JSON', orders.toParse, kOrdersLimits.toParse)
    print('1,000 orders, beside 250', orders.growth, kOrdersLimits.growth)
  },
}

const named = process.argv.slice(2)
try {
  for (const [name, bench] of Object.entries(benches))
    if (named.length === 0 || named.includes(name)) await bench()
} finally {
  await browser.close()
  app.close()
  floor.close()
}
process.exit(missed > 0 ? 1 : 0)
