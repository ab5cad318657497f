import type { Page } from '@playwright/test'
import { sandboxControl } from '../../test/control.ts'
import {
  heapOf,
  inTurns,
  kListing,
  kSlow,
  kTile,
  median,
  onPhone,
  type Stage,
  shiftOf,
  timeAction,
} from './phone.ts'
import { slowestPress } from './tasks.ts'

const kWalks = 5
/** A shopper looks before pressing again (ms). */
const kLook = 2000

const kAddToBag = { selector: '[role="button"] [dir], button [dir]', text: 'Add to Bag' }

/** Milliseconds of each step from a search to the cart. */
async function walk(page: Page, app: string) {
  await page.goto(app)
  await page.waitForTimeout(2 * kLook)
  await page.getByTestId('SHOP_TAB').tap()
  const field = page.getByRole('textbox', { name: 'Search Bar' })
  await field.fill('canvas tote')
  await page.waitForTimeout(kLook)

  // One size and one color: a single press puts it into the cart.
  const tile = '[aria-label="Open Product - Canvas Tote"]'
  const search = await timeAction(page, () => page.keyboard.press('Enter'), { selector: tile })
  await page.waitForTimeout(kLook)
  const open = () => page.locator(tile).filter({ visible: true }).first().tap()
  const product = await timeAction(page, open, kAddToBag)
  await page.waitForTimeout(kLook)
  const buy = () => page.getByRole('button', { name: 'Add to Bag' }).first().tap()
  const add = await timeAction(page, buy, {
    selector: '[dir]',
    text: 'Item has been added to your bag.',
  })
  await page.waitForTimeout(kLook / 4)
  return { search, product, add }
}

/** The usual times of a walk. */
export async function timeRoads({ browser, app }: Stage) {
  const walks: Awaited<ReturnType<typeof walk>>[] = []
  for (let count = 0; count < kWalks; count += 1)
    walks.push(await onPhone(browser, (page) => walk(page, app), kSlow))
  const usual = (step: keyof (typeof walks)[number]) => median(walks.map((times) => times[step]))
  return { search: usual('search'), product: usual('product'), add: usual('add') }
}

async function openFloorTile(page: Page, floor: string) {
  await page.goto(floor)
  await page.waitForTimeout(kLook)
  await page.locator(kTile).first().tap()
  await page.waitForTimeout(kLook / 4)
}

/** The slowest press of a walk, and one that opens a page at the floor. */
export const timePresses = ({ browser, app, floor }: Stage) =>
  inTurns(
    {
      app: () => onPhone(browser, (page) => slowestPress(page, () => walk(page, app))),
      floor: () => onPhone(browser, (page) => slowestPress(page, () => openFloorTile(page, floor))),
    },
    kWalks,
  )

const kPages = {
  Home: '/',
  listing: kListing,
  storefront: '/brands/pindex/store-acme',
  product: '/product/101',
}

/** How much of each page moves while it loads: the worse of a CMS that is on time and one that is 2 s late. */
export async function measureShifts({ browser, app }: Stage) {
  const control = sandboxControl(app)
  const shifts: Record<string, number> = {}
  for (const delay of [0, 2000]) {
    if (delay) await control.fault({ service: 'cms', delay })
    for (const [name, path] of Object.entries(kPages)) {
      const moved = await onPhone(
        browser,
        async (page) => {
          await page.goto(app + path)
          await page.waitForTimeout(4000 + 3 * delay)
          return shiftOf(page)
        },
        kSlow,
      )
      shifts[name] = Math.max(shifts[name] ?? 0, moved)
    }
  }
  await control.endFaults()
  return shifts
}

/** Megabytes that 50 products leave behind, beside the first ten. */
export const measureMemory = ({ browser, app }: Stage) =>
  onPhone(browser, async (page) => {
    await page.goto(app + kListing)
    const seen = new Set<string>()
    let afterTen = 0
    while (seen.size < 50) {
      const tiles = page.locator(kTile).filter({ visible: true })
      await tiles.first().waitFor()
      const pictures = await tiles.evaluateAll((all) =>
        all.map((tile) => tile.querySelector('img')?.src ?? ''),
      )
      const next = pictures.findIndex((picture) => picture && !seen.has(picture))
      if (next < 0) {
        await scrollOn(page)
        continue
      }
      seen.add(pictures[next]!)
      await tiles.nth(next).dispatchEvent('click')
      await page.getByRole('button', { name: 'Share Item' }).waitFor()
      await page.goBack()
      if (seen.size === 10) afterTen = await heapOf(page)
    }
    await page.waitForTimeout(kLook)
    return (await heapOf(page)) - afterTen
  })

async function scrollOn(page: Page) {
  const more = page.getByRole('button', { name: 'Load More' })
  if (await more.isVisible()) await more.dispatchEvent('click')
  await page.mouse.move(195, 500)
  await page.mouse.wheel(0, 700)
  await page.waitForTimeout(200)
}
