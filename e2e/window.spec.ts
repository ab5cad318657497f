import type { Locator, Page } from '@playwright/test'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

const kListing = '/shop/pindex?term=dress'
const edgesOf = async (locator: Locator) => {
  const { x, y, width, height } = (await locator.boundingBox())!
  return { left: x, top: y, right: x + width, bottom: y + height }
}
const openSort = (page: Page) => page.getByLabel(/^Sort Method/).click()

test('modals and sheets keep clear of the status bar and the navigation bar', async ({ page }) => {
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 40, bottom: 48 } })
  await page.goto(kListing)
  await page.getByText('Brand', { exact: true }).click()
  const close = page.getByLabel('Close', { exact: true })
  expect((await edgesOf(close)).top).toBeGreaterThanOrEqual(40)
  await close.click()

  await openSort(page)
  const lastOption = page.getByRole('dialog').getByText(/\w/).last()
  await expect.poll(async () => (await edgesOf(lastOption)).bottom).toBeLessThanOrEqual(844 - 48)
})

test('after a failed start the cart’s second try finds the member too', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { cart: { 10401: 1 }, customer: 7002 })
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500, times: 1 })
  await page.goto('/bag')
  await page.getByRole('button', { name: 'Try Again' }).click()
  await expect(page.getByRole('button', { name: 'Checkout', exact: true })).toBeVisible()
})

test.describe('in a desktop window', () => {
  test.use({ viewport: { width: 1430, height: 900 }, isMobile: false, hasTouch: false })

  async function dragLeft(page: Page, locator: Locator, way: number) {
    const { right, top, bottom } = await edgesOf(locator)
    await page.mouse.move(right - 10, (top + bottom) / 2)
    await page.mouse.down()
    await page.mouse.move(right - 10 - way, (top + bottom) / 2, { steps: 8 })
    await page.mouse.up()
  }

  test('the app is a column that holds its sheets', async ({ page }) => {
    await page.goto(kListing)
    await openSort(page)
    expect(await edgesOf(page.getByRole('dialog'))).toMatchObject({ left: 500, right: 930 })
  })

  test('the mouse drags chips and the pictures of a tile without pressing them', async ({ page }) => {
    await page.goto(kListing)
    const picture = page.getByLabel(/^Open Product/).first()
    const { left } = await edgesOf(picture)
    await dragLeft(page, picture, 140)
    await expect.poll(async () => (await edgesOf(picture)).right).toBeCloseTo(left, 0)

    const chip = page.getByText('Brand', { exact: true })
    const before = await edgesOf(chip)
    await dragLeft(page, chip, 60)
    expect((await edgesOf(chip)).left).toBeCloseTo(before.left - 60, 0)
    await expect(page).toHaveURL(/pindex/)
  })
})
