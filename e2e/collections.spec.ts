import type { Page } from '@playwright/test'
import type { sandboxControl } from '../test/control.ts'
import { button, heading, kFailure, tiles } from './find.ts'
import { expect, test } from './fixtures.ts'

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

  // The shopper comes back to the app.
  await sandbox.endFaults()
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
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

test("a link's filters hold for its own collection alone", async ({ page, sandbox }) => {
  await page.goto(`/shop/collections/curated-best-sellers?filters=${encodeURIComponent('Brand|Acme')}`)
  await lastFilter(sandbox).toContain('Brand|Acme')
  await choice(page, 'Deals').click()
  await lastFilter(sandbox).toBe('ActivePromo|1')
  await choice(page, 'Best Sellers').click()
  await lastFilter(sandbox).toContain('Brand|Acme')
})

test('the picker shrinks at 100 points, and is whole again for the next collection', async ({ page }) => {
  await page.goto('/shop/collections/curated-best-sellers')
  const isUpright = () =>
    expect.poll(async () => {
      const { width, height } = (await choice(page, 'Just In').boundingBox())!
      return height > width
    })
  const scrollTo = (top: number) =>
    tiles(page)
      .first()
      .evaluate(async (tile, top) => {
        let list = tile.parentElement!
        while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!
        list.scrollTop = top
        await new Promise((told) => list.addEventListener('scrollend', told, { once: true }))
      }, top)

  await scrollTo(100)
  await isUpright().toBe(false)
  await scrollTo(99)
  await isUpright().toBe(true)
  await scrollTo(600)
  await isUpright().toBe(false)
  await choice(page, 'Just In').click()
  await isUpright().toBe(true)
  await expect(page.getByText(/^\d+ Results$/)).toBeInViewport()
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
