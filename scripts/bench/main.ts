// npm run bench [-- starts roads shifts scrolls memory records]: all of them unless some are named.
import { chromium } from '@playwright/test'
import { browserPath, kBrowserArgs } from '../../e2e/browser.ts'
import { makeFloorPage } from './floorPage.ts'
import { isMissed, print } from './limits.ts'
import { benchOrders } from './orders.ts'
import { kCategory, kSlow, serve } from './phone.ts'
import { measureMemory, measureShifts, timePresses, timeRoads } from './roads.ts'
import { timeScrolls } from './scrolls.ts'
import { benchSearch } from './search.ts'
import { compareStarts, watchStart } from './starts.ts'

const app = await serve(process.env.WEB_ROOT ?? 'dist/web')
const floor = await serve(await makeFloorPage(app.origin, kCategory))
const browser = await chromium.launch({ executablePath: await browserPath(), args: kBrowserArgs })
const stage = { browser, app: app.origin, floor: floor.origin }
let slowStarts: Awaited<ReturnType<typeof compareStarts>> | undefined

const say = (what: string, times: Record<string, number>) =>
  console.log(
    `  ${what}: ${Object.entries(times)
      .map(([name, time]) => `${name} ${Number(time.toPrecision(3))}`)
      .join(', ')} ms`,
  )

const benches = {
  async starts() {
    slowStarts = await compareStarts(stage, kSlow)
    const speeds = { slowed: slowStarts, 'full speed': await compareStarts(stage, 1) }
    for (const [speed, { scripts, ...times }] of Object.entries(speeds)) {
      say(speed, times)
      print("start to Home's first goods, beside the floor", times.home / times.floor, speed)
      print('start to first product, beside the floor', times.listing / times.floor, speed)
    }
    const { scripts } = slowStarts
    print(
      'JavaScript before the first screen, beside the floor',
      Math.max(scripts.home, scripts.listing) / scripts.floor,
    )
    const { fonts, repeated, tasks } = await watchStart(stage)
    print('fonts', fonts / 1000)
    print('requests sent twice before Home is usable', repeated.length, repeated.join(', '))
    say('longest tasks', tasks)
    print(
      "longest task while the other tabs are made, beside that of the floor's start",
      tasks.tabs / tasks.floor,
    )
  },
  async roads() {
    const start = (slowStarts ?? (await compareStarts(stage, kSlow))).floor
    const { search, product, add } = await timeRoads(stage)
    print("search to products, beside the floor's start", search / start)
    print("tile to product page, beside the floor's start", product / start)
    print(`"Add to Bag" to its message, beside the floor's start`, add / start)
    const presses = await timePresses(stage)
    say('slowest press', presses)
    print('slowest press until the next picture, beside one at the floor', presses.app / presses.floor)
  },
  async shifts() {
    for (const [page, shift] of Object.entries(await measureShifts(stage))) print('layout shift', shift, page)
  },
  async scrolls() {
    const { growth, ...times } = await timeScrolls(stage)
    const { listing, discover, home, floor } = times
    say('longest tasks', times)
    print('longest tasks while 500 products scroll by, beside the floor', listing / floor)
    print('longest tasks while Discover scrolls through 750, beside the floor', discover / floor)
    print('longest tasks while Home scrolls by, beside the floor', home / floor)
    print('memory added by a second pass', growth)
  },
  memory: async () => print('memory after 50 products, beside the first ten', await measureMemory(stage)),
  async records() {
    const search = await benchSearch()
    print('records of 96 products, beside reading their JSON', search.toParse)
    print('records of ten such pages', search.tenToParse)
    const orders = await benchOrders()
    print('records of 250 orders, beside reading their JSON', orders.toParse)
    print('1,000 orders, beside 250', orders.growth)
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
process.exit(isMissed() ? 1 : 0)
