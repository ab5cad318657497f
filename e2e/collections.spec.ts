import type { Page } from '@playwright/test'
import type { sandboxControl } from '../test/control.ts'
import { button, heading, kFailure, tiles } from './find.ts'
import { expect, test } from './fixtures.ts'
import { comeBack } from './shopper.ts'

const choice = (page: Page, title: string) => button(page, `Open Collection - ${title}`)

const lastFilter = (sandbox: ReturnType<typeof sandboxControl>) =>
  expect.poll(async () => (await sandbox.lastRequest('partner', 'GET /search'))?.query.filter)

test('the Shop tab leads to a category, and by a flag to the deals', async ({ page, sandbox }) => {
  await page.goto('/shop')
  await button(page, 'Women').click()
  await lastFilter(sandbox).toBe('Category/Handle|women')
  await page.goBack()
  await expect(button(page, 'Shop All Deals')).toBeVisible()
  await sandbox.data({ flags: [{ id: 'enable-deals-category-card', value: true }] })
  await expect(button(page, 'Shop All Deals')).toHaveCount(0)
  await page.getByLabel('Category Carousel').getByRole('button', { name: 'DEALS' }).click()
  await expect(page).toHaveURL('/shop/featured-deals')
})

test('sections of the Shop tab keep the place of their skeletons, or are left out whole', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ service: 'cms', operation: 'CategoryCards', hold: true })
  await sandbox.fault({ service: 'cms', operation: 'Collections', hold: true })
  await page.goto('/shop')
  await expect(page.getByText(/^Introducing a new virtual assistant/)).toBeVisible()
  const before = await heading(page, 'Collections').boundingBox()
  await sandbox.endFaults()
  await expect(button(page, 'Women')).toBeVisible()
  expect((await heading(page, 'Collections').boundingBox())?.y).toBeCloseTo(before!.y, 0)

  await sandbox.fault({ service: 'cms', operation: 'CategoryCards', status: 500 })
  await sandbox.fault({ service: 'cms', operation: 'Collections', status: 500 })
  await page.reload()
  await expect(button(page, 'Shop All Deals')).toBeVisible()
  await expect(heading(page, 'Categories')).toHaveCount(0)
  await expect(heading(page, 'Collections')).toHaveCount(0)

  await sandbox.endFaults()
  await comeBack(page)
  await expect(button(page, 'Women')).toBeVisible()
  await expect(heading(page, 'Collections')).toBeVisible()
})

test('collections are picked on one screen, which one step back leaves', async ({ page, sandbox }) => {
  await page.goto('/shop')
  await expect(page.getByLabel('Collections Carousel').filter({ visible: true })).toContainText(
    'Best Sellers',
  )
  await button(page, 'View All').click()
  await expect(page).toHaveURL('/shop/collections')
  await expect(page.getByText('Coming Soon')).toHaveCount(0)
  await button(page, 'Deals').click()
  await lastFilter(sandbox).toBe('ActivePromo|1')
  await expect(choice(page, 'Deals')).toBeDisabled()
  await expect(choice(page, 'Deals')).toBeInViewport({ ratio: 1 })
  await expect(page.getByText('Luxe only')).toBeVisible()

  await choice(page, 'For You').click()
  await expect(page.getByText('Luxe only')).toHaveCount(0)
  await expect(tiles(page).first()).toBeVisible()
  await expect(page.getByLabel(/^Sort Method/)).toHaveCount(0)
  await choice(page, 'Best Sellers').click()
  await lastFilter(sandbox).toBe('TopSeller|true')
  await expect(page.getByText('Collections', { exact: true }).filter({ visible: true })).toHaveCount(1)
  const told = async () => JSON.stringify(await sandbox.records('push'))
  await expect.poll(told).toMatch(/browsed_collection.*curated-deals.*curated-for-you.*curated-best-sellers/)
  await page.getByLabel('Go Back').filter({ visible: true }).click()
  await expect(page).toHaveURL('/shop/collections')
})

test("a link's filters hold for its own collection alone, until they are given up", async ({
  page,
  sandbox,
}) => {
  await page.goto(`/shop/collections/curated-best-sellers?filters=${encodeURIComponent('Brand|Acme')}`)
  await lastFilter(sandbox).toContain('Brand|Acme')
  await choice(page, 'Deals').click()
  await lastFilter(sandbox).toBe('ActivePromo|1')
  await choice(page, 'Best Sellers').click()
  await lastFilter(sandbox).toContain('Brand|Acme')

  await page.reload()
  await expect(button(page, 'Clear Filter - Acme')).toBeVisible()
  // The shopper need not wait for the answer.
  await sandbox.fault({ service: 'partner', operation: 'GET /search', hold: true })
  await button(page, 'Clear Filter - Acme').click()
  await expect(page).toHaveURL('/shop/collections/curated-best-sellers')
  await choice(page, 'Deals').click()
  await lastFilter(sandbox).toBe('ActivePromo|1')
  await sandbox.endFaults()
  await choice(page, 'Best Sellers').click()
  await lastFilter(sandbox).toBe('TopSeller|true')
  await sandbox.data({
    pushes: [{ id: 'p1', deepLink: 'corvane://shop/collections/curated-best-sellers?filters=Brand|Acme' }],
  })
  await lastFilter(sandbox).toContain('Brand|Acme')
})

test('a link to the collection that the page was opened with leads back to it', async ({ page, sandbox }) => {
  await page.goto('/shop/collections/curated-best-sellers')
  await choice(page, 'Deals').click()
  await tiles(page).first().click()
  await expect(page).toHaveURL(/\/product\//)
  await page.goBack()
  await expect(choice(page, 'Deals')).toBeDisabled()
  await sandbox.data({ pushes: [{ id: 'p1', deepLink: 'corvane://shop/collections/curated-best-sellers' }] })
  await expect(choice(page, 'Best Sellers')).toBeDisabled()
  await lastFilter(sandbox).toBe('TopSeller|true')
})

/** Whether the picker is whole */
const isUpright = (page: Page) =>
  expect.poll(async () => {
    const { width, height } = (await choice(page, 'Just In').boundingBox())!
    return height > width
  })

/** Answers where the list stands in the end, and how far it can be scrolled. */
const scrollTo = (page: Page, top?: number) =>
  tiles(page)
    .first()
    .evaluate(async (tile, top) => {
      let list = tile.parentElement!
      while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!
      if (top !== undefined) {
        list.scrollTop = top
        await new Promise((told) => list.addEventListener('scrollend', told, { once: true }))
      }
      return { top: list.scrollTop, range: list.scrollHeight - list.clientHeight }
    }, top)

test('the picker shrinks at 100 points, and is whole again for the next collection', async ({ page }) => {
  await page.goto('/shop/collections/curated-best-sellers')
  await scrollTo(page, 100)
  await isUpright(page).toBe(false)
  await scrollTo(page, 99)
  await isUpright(page).toBe(true)
  await scrollTo(page, 600)
  await isUpright(page).toBe(false)
  await choice(page, 'Just In').click()
  await isUpright(page).toBe(true)
  await expect(page.getByText(/^\d+ Results$/)).toBeInViewport()
})

test('a list that is hardly higher than the screen leaves the picker whole, and rests at its end', async ({
  page,
  sandbox,
}) => {
  await sandbox.data({ products: [900, 901, 902, 903].map((id) => ({ id, brand: 'Solo' })) })
  await page.setViewportSize({ width: 390, height: 500 })
  await page.goto('/shop/collections/women-tops?filters=Brand%7CSolo')
  await expect(tiles(page)).toHaveCount(4)
  const { range } = await scrollTo(page)
  await page.setViewportSize({ width: 390, height: 500 + range - 130 })
  await expect.poll(() => scrollTo(page)).toEqual({ top: 0, range: 130 })
  await scrollTo(page, 130)
  await page.waitForTimeout(500)
  await isUpright(page).toBe(true)
  expect(await scrollTo(page)).toEqual({ top: 130, range: 130 })
})

test('a collection that could not be loaded does not show the products of the one before', async ({
  page,
  sandbox,
}) => {
  await page.goto('/shop/collections/curated-best-sellers')
  await expect(tiles(page).first()).toBeVisible()
  await sandbox.fault({ service: 'partner', operation: 'GET /search', status: 500 })
  await choice(page, 'Deals').click()
  await expect(page.getByText(kFailure).filter({ visible: true })).toBeVisible()
  await expect(tiles(page)).toHaveCount(0)
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(tiles(page).first()).toBeVisible()
  await lastFilter(sandbox).toBe('ActivePromo|1')
})

test('the list of collections can be asked for again', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'cms', operation: 'Collections', status: 500 })
  await page.goto('/shop/collections')
  await expect(button(page, 'Try Again')).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(button(page, 'Best Sellers')).toBeVisible()
})
