import type { Page } from '@playwright/test'
import { sandboxControl } from '../../test/control.ts'
import { heapOf, kListing, kTile, now, onPhone, type Stage, sizesOf } from './phone.ts'

async function turnWheel(page: Page, steps: number, way: number) {
  await page.mouse.move(195, 500)
  for (let step = 0; step < steps; step += 1) {
    await page.mouse.wheel(0, way)
    await page.waitForTimeout(16)
  }
}

async function longestTask(page: Page, scroll: () => Promise<unknown>) {
  await page.waitForTimeout(6000) // until all tabs stand, which is measured with the start
  const since = await now(page)
  await scroll()
  return Math.max(0, ...(await sizesOf(page, 'longtask', since)))
}

/** Also tells how the memory grows on a second pass. */
async function scrollListing(page: Page, app: string) {
  await page.goto(app + kListing)
  await page.locator(kTile).first().waitFor()
  for (let loaded = 50; loaded < 500; loaded += 50) {
    const more = page.getByRole('button', { name: 'Load More' })
    while (!(await more.isVisible())) await turnWheel(page, 1, 4000)
    await more.click()
    await page.getByText(`Showing ${loaded + 50} out of`).waitFor({ state: 'attached' })
  }
  const task = await longestTask(page, () => turnWheel(page, 400, -250))
  const before = await heapOf(page)
  await turnWheel(page, 400, 250)
  await turnWheel(page, 400, -250)
  return { task, growth: (await heapOf(page)) - before }
}

async function scrollDiscover(page: Page, app: string) {
  await page.goto(app)
  await page.getByRole('tab', { name: 'Open Tab - Discover' }).click()
  const hasTenPages = async () =>
    (await sandboxControl(app).requests('partner')).some(
      ({ query }) => query.pagesize === '75' && query.page === '10',
    )
  return longestTask(page, async () => {
    for (let round = 0; !(await hasTenPages()); round += 1) {
      if (round === 60) throw new Error('Discover ends before 750 products')
      await turnWheel(page, 20, 250)
    }
    await turnWheel(page, 20, 250)
  })
}

async function scrollPage(page: Page, address: string, steps: number, way: number) {
  await page.goto(address)
  return longestTask(page, () => turnWheel(page, steps, way))
}

/** The longest task, in milliseconds, while each page scrolls by; 0 when none took 50. */
export async function timeScrolls({ browser, app, floor }: Stage) {
  await sandboxControl(app).forgetRequests()
  return {
    listing: await onPhone(browser, (page) => scrollListing(page, app)),
    discover: await onPhone(browser, (page) => scrollDiscover(page, app)),
    home: await onPhone(browser, (page) => scrollPage(page, app, 60, 80)),
    floor: await onPhone(browser, (page) => scrollPage(page, floor, 400, 250)),
  }
}
