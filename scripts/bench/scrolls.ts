import type { Page } from '@playwright/test'
import { sandboxControl } from '../../test/control.ts'
import { heapOf, inTurns, kListing, kTile, onPhone, type Stage } from './phone.ts'
import { longestTasks } from './tasks.ts'

const kRounds = 3
/** Until all tabs stand (ms), which is measured with the start */
const kSettling = 6000
/** So many tasks that chance weighs little, and so few that a single jerk still shows. */
const kLongest = 20

async function turnWheel(page: Page, steps: number, way: number) {
  await page.mouse.move(195, 500)
  for (let step = 0; step < steps; step += 1) {
    await page.mouse.wheel(0, way)
    await page.waitForTimeout(16)
  }
}

const timeScroll = (page: Page, scroll: () => Promise<unknown>) => longestTasks(page, scroll, kLongest)

async function loadListing(page: Page, app: string) {
  await page.goto(app + kListing)
  await page.locator(kTile).first().waitFor()
  for (let loaded = 50; loaded < 500; loaded += 50) {
    const more = page.getByRole('button', { name: 'Load More' })
    while (!(await more.isVisible())) await turnWheel(page, 1, 4000)
    await more.click()
    await page.getByText(`Showing ${loaded + 50} out of`).waitFor({ state: 'attached' })
  }
}

async function scrollDiscover(page: Page, app: string) {
  const control = sandboxControl(app)
  await control.forgetRequests()
  const hasTenPages = async () =>
    (await control.requests('partner')).some(({ query }) => query.pagesize === '75' && query.page === '10')
  await page.goto(app)
  await page.getByRole('tab', { name: 'Open Tab - Discover' }).click()
  await page.waitForTimeout(kSettling)
  return timeScroll(page, async () => {
    for (let round = 0; !(await hasTenPages()); round += 1) {
      if (round === 60) throw new Error('Discover ends before 750 products')
      await turnWheel(page, 20, 250)
    }
    await turnWheel(page, 20, 250)
  })
}

async function scrollPage(page: Page, address: string, steps: number, way: number) {
  await page.goto(address)
  await page.waitForTimeout(kSettling)
  return timeScroll(page, () => turnWheel(page, steps, way))
}

/** Milliseconds of the longest tasks while each page scrolls by, and how the memory grows on a second pass. */
export const timeScrolls = ({ browser, app, floor }: Stage) =>
  onPhone(browser, async (listing) => {
    await loadListing(listing, app)
    const heaps: number[] = []
    const scrollListing = async () => {
      const way = heaps.length % 2 ? 250 : -250 // it has been loaded from top to bottom
      const time = await timeScroll(listing, () => turnWheel(listing, 400, way))
      heaps.push(await heapOf(listing))
      return time
    }
    const tasks = await inTurns(
      {
        listing: scrollListing,
        discover: () => onPhone(browser, (page) => scrollDiscover(page, app)),
        home: () => onPhone(browser, (page) => scrollPage(page, app, 60, 80)),
        floor: () => onPhone(browser, (page) => scrollPage(page, floor, 200, 250)),
      },
      kRounds,
    )
    return { ...tasks, growth: heaps.at(-1)! - heaps[0]! }
  })
