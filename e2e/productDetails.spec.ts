import type { Page } from '@playwright/test'
import { expect, test } from './fixtures.ts'

async function openProduct(page: Page, id: number) {
  await page.goto(`/product/${id}`)
  await expect(page.getByText('Share Item')).toBeVisible()
}
const closeSheet = (page: Page) => page.getByLabel('Close the modal!').click({ position: { x: 5, y: 5 } })

test('a seller says where it ships from, and leads to its store', async ({ page, sandbox }) => {
  await openProduct(page, 101)
  const operation = 'GET /returns/shops/:shopId'
  const info = page.getByLabel('View more info - Acme')
  await sandbox.fault({ service: 'partner', operation, status: 500 })
  await info.click()
  await expect.poll(async () => (await sandbox.lastRequest('partner', operation))?.status).toBe(500)
  await expect(page.getByText('$87.50')).toBeVisible()
  await expect(page.getByText('Ships from')).toHaveCount(0)

  await sandbox.endFaults()
  await expect(async () => {
    await info.click()
    await expect(page.getByText('Ships from Acme: Dallas, TX - help@acme.test')).toBeVisible({
      timeout: 1000,
    })
  }).toPass()
  await closeSheet(page)
  await page.getByText('Ships and sold by Acme').click()
  await expect
    .poll(async () => (await sandbox.lastRequest('partner', 'GET /search'))?.query.filter)
    .toContain('Category/Handle|store-acme')
})

const widget = 'GET /android/widget'
const advice = (size: string, url = 'https://fit.test') => ({
  product: { supported: true },
  webview: { url },
  prediction: { type: 'size', size },
})

test('the size guide shows its table alone, and coming back asks for new advice', async ({
  page,
  sandbox,
}) => {
  // Any route turns the browser's cache off, which would keep the second request waiting behind the first.
  await page.route(/android\/widget/, (route) => route.continue())
  await sandbox.fault({ service: 'fit', operation: widget, hold: true, times: 1, body: advice('XXXL') })
  await openProduct(page, 101)
  await expect.poll(async () => (await sandbox.requests('fit', widget)).length).toBe(1)
  await page.getByText('Size Guide').click()
  const chart = page.frameLocator('iframe')
  await expect(chart.locator('#box').getByRole('cell', { name: '34–35″' }).first()).toBeVisible()
  await page.getByRole('button', { name: 'Go Back' }).click()

  await expect(page.getByText('Your best size:')).toBeVisible()
  const late = page.waitForResponse(/android\/widget/)
  await sandbox.endFaults()
  await (await late).finished()
  await expect(page.getByText('XXXL')).toHaveCount(0)
  await page.getByText('Your best size:').click()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Your size' })).toBeVisible()
})

test('advice leads to safe pages only, and goes away with the service', async ({ page, sandbox }) => {
  await sandbox.fault({
    service: 'fit',
    operation: widget,
    times: 1,
    body: advice('M', 'javascript:alert(1)'),
  })
  await openProduct(page, 101)
  await page.getByText('Your best size:').click()
  await expect(page.getByText('Not Found').last()).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(0)
  await sandbox.fault({
    service: 'fit',
    operation: widget,
    times: 1,
    body: advice('XL', 'http://fit.test/size'),
  })
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByText('XL', { exact: true }).click()
  await expect(page.locator('iframe')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByText('Your best size:')).toBeVisible()

  await sandbox.fault({ service: 'fit', drop: true })
  await page.getByText('Size Guide').click()
  await expect(page.locator('iframe')).toBeVisible()
  await page.getByRole('button', { name: 'Go Back' }).click()
  await expect(page.getByText('Your best size:')).toHaveCount(0)
  await expect(page.getByText('Size Guide')).toBeVisible()
})

test('notices fit the product', async ({ page, sandbox }) => {
  await sandbox.data({
    products: [{ id: 103, tags: ['handling:3-5d', 'noship:CA,NY', 'condition:Preowned - Like New'] }],
    cms: [{ id: 'deliveryReturnsMessage', showGuaranteedDelivery: true, guaranteedDeliveryBy: '2030-12-05' }],
  })
  await openProduct(page, 103)
  await expect(
    page.getByText('Usually ships within 3-5 business days. Currently not shipping to CA or NY.'),
  ).toBeVisible()
  await expect(page.getByText('Guaranteed delivery by 12/05.')).toBeVisible()
  await expect(page.getByText(/returns through/)).toHaveCount(0)

  await page.getByText('Condition: Like New').click()
  await expect(page.getByText('Preloved Condition Guide')).toBeVisible()
  await page.getByLabel('Close', { exact: true }).click()
  await page.getByLabel('View more info - Returns').click()
  await expect(page.getByText('You can add the option to return this item for a refund.')).toBeVisible()
  await closeSheet(page)
  await page.getByLabel('Learn more about paying later with Klarna').click()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Pay with Klarna' })).toBeVisible()
})

test('stores are shown for a variant that can be collected', async ({ page }) => {
  await openProduct(page, 114)
  await page.getByText('See locations').click()
  await expect(page.getByText('Pickup Locations')).toBeVisible()
  for (const name of ['Acme Downtown', 'Acme Northside']) await expect(page.getByText(name)).toBeVisible()
  await expect(page.getByText('100 Elm Street, Dallas TX')).toBeVisible()
  await page.getByLabel('Close', { exact: true }).click()

  await page.getByText('Size: S').click()
  await page.getByRole('button', { name: 'M', exact: true }).click()
  await expect(page.getByText('Size: M')).toBeVisible()
  await expect(page.getByText('See locations')).toHaveCount(0)
})

test('a product can be shared without the service for short links', async ({ page, sandbox, server }) => {
  await openProduct(page, 101)
  const shared = async () => {
    const calls = await sandbox.records('device')
    return calls.filter(({ call }) => call === 'share').map(({ args: [{ url }] }) => url)
  }
  await page.getByText('Share Item').click()
  await expect.poll(shared).toEqual([expect.stringMatching(/links\.localhost/)])
  await sandbox.fault({ service: 'sdk', operation: 'links.createLink' })
  await sandbox.fault({ service: 'sdk', operation: 'links.logEvent' })
  await page.getByText('Share Item').click()
  await expect
    .poll(async () => (await shared())[1])
    .toMatch(new RegExp(`^${server.sandbox.site('shop')}/products/[\\w-]+$`))
})

test('sponsored products are others than the one on screen', async ({ page, sandbox }) => {
  await sandbox.data({ ads: [{ id: '101', products: [101, 112, 110] }] })
  await openProduct(page, 101)
  await expect(page.getByRole('heading', { name: 'Sponsored' })).toBeVisible()
  const requests = await sandbox.requests('ads')
  expect(requests.map(({ query }) => [query.handle, query.pageId])).toEqual([
    ['101', '1200'],
    ['101', '1200'],
  ])
  await page.getByRole('button', { name: 'Knit Sweater', exact: true }).click()
  await expect(page).toHaveURL(/product\/112/)
})

test('more of the brand and what was seen before follow a product', async ({ page, sandbox }) => {
  const seen = page.getByRole('button', { name: /^Open Recently Viewed Product/ })
  await openProduct(page, 115)
  const more = page.getByRole('button', { name: /^Open Product/ }).first()
  const title = (await more.getAttribute('aria-label'))?.replace('Open Product - ', '')
  await more.click()
  await expect(seen).toHaveAccessibleName('Open Recently Viewed Product - Desk Lamp')
  await expect
    .poll(async () => (await sandbox.lastRequest('recommendations'))?.body.variables)
    .toMatchObject({ ref: expect.stringContaining('productpage') })
  await page.getByRole('button', { name: 'Go Back' }).click()
  await expect(seen).toHaveAccessibleName(`Open Recently Viewed Product - ${title}`)
  // The page was left in the middle of a scroll: its bar must still cover what lies below it.
  const bar = page.getByRole('button', { name: 'Go Back' }).locator('..')
  await expect(bar).toHaveCSS('background-color', 'rgb(255, 255, 255)')
})

test('without recommendations no heading is left', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'recommendations', status: 500 })
  await openProduct(page, 104)
  await expect.poll(async () => (await sandbox.lastRequest('recommendations'))?.status).toBe(500)
  const brand = page.getByRole('button', { name: 'Bolt', exact: true })
  const others = page.getByText('You May Also Like')
  await expect(brand).toHaveCount(1)
  await expect(others).toHaveCount(0)

  await sandbox.endFaults()
  await sandbox.fault({ service: 'recommendations', hold: true })
  await page.reload()
  await expect(brand).toHaveCount(2)
  await expect(others).toHaveCount(0)
})
