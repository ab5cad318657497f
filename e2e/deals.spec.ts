import type { Page } from '@playwright/test'
import { kFailure, tab, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

const kDeals = '/shop/featured-deals'
const kByCategory = { flags: [{ id: 'show-redesigned-deals-screen', value: true }] }
const kEmailOffer = 'Sign up for early access to the best sales, deals, and new store arrivals!'
const kPushOffer = 'Be the first to access the newest sales.'
const kSubscribe = 'POST /partner/customers/push-notifications'

async function scrollDownTo(page: Page, words: string) {
  await page.mouse.move(195, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 600)
    await expect(text(page, words)).toBeInViewport({ timeout: 300 })
  }).toPass()
}

test('the banner opens twelve deals, which lead on to all of them', async ({ page, sandbox }) => {
  await page.goto('/shop')
  await page.getByRole('button', { name: 'Shop All Deals' }).click()
  await expect(text(page, 'All Deals')).toBeVisible()
  await expect(text(page, 'Knit Sweater')).toBeVisible()
  const requests = await sandbox.requests('partner', 'GET /search?pagesize=12')
  expect(requests.map(({ query }) => query.filter)).toEqual(['ActivePromo|1'])

  await scrollDownTo(page, 'Shop All Deals')
  await text(page, 'Shop All Deals').click()
  await expect
    .poll(async () => (await sandbox.lastRequest('partner', 'GET /search?pagesize=50'))?.query.filter)
    .toBe('ActivePromo|1')
})

test('a category that fails is left out, and each of the others leads to its newest deals', async ({
  page,
  sandbox,
}) => {
  await sandbox.data(kByCategory)
  await sandbox.fault({
    service: 'partner',
    operation: 'GET /search?filter=ActivePromo|1,Category/Handle|kids',
    status: 500,
  })
  await page.goto(kDeals)
  await expect(text(page, 'Women’s Deals')).toBeVisible()
  await scrollDownTo(page, 'Beauty Deals')
  await expect(page.getByRole('heading', { name: /\w Deals$|’ Deals$/ })).toHaveText([
    'Women’s Deals',
    'Men’s Deals',
    'Home Deals',
    'Beauty Deals',
  ])
  await expect(text(page, 'Shop All Deals')).toBeVisible()

  await text(page, 'Beauty Deals').locator('..').getByText('View All').click()
  const listing = async () => (await sandbox.lastRequest('partner', 'GET /search?pagesize=50'))?.query
  const expectBeautyDeals = async () => {
    await expect.poll(listing).toMatchObject({ sort: 'CreateDate desc' })
    expect((await listing())!.filter.split(',').sort()).toEqual([
      'ActivePromo|1',
      'Category/Handle|accessories-health-beauty',
    ])
  }
  await expectBeautyDeals()
  await sandbox.forgetRequests()
  await page.reload()
  await expectBeautyDeals()
})

for (const [layout, data] of Object.entries({ grid: {}, carousels: kByCategory })) {
  test(`deals that cannot be loaded can be tried again (${layout})`, async ({ page, server, sandbox }) => {
    await sandbox.data(data)
    await sandbox.fault({ service: 'partner', operation: 'GET /search', status: 500 })
    await prepareShopper(page, server, { customer: 7001 })
    await page.goto(kDeals)
    await expect(text(page, kFailure)).toBeVisible()
    await sandbox.endFaults()
    await text(page, 'Try Again').click()
    await expect(text(page, 'Knit Sweater')).toBeVisible()
    // The alerts above the products have stayed as they were.
    expect(
      await sandbox.requests('partner', 'GET /partner/customers/push-notifications/:userId'),
    ).toHaveLength(1)
  })

  test(`deals that are opened in another tab are asked for anew (${layout})`, async ({ page, sandbox }) => {
    await sandbox.data(data)
    await page.goto(kDeals)
    await expect(text(page, 'Knit Sweater')).toBeVisible()
    await tab(page, 'HOME').click()
    await sandbox.fault({ service: 'partner', operation: 'GET /search', hold: true })
    await page.getByRole('button', { name: 'Shop All Deals' }).click()
    await expect(page.getByRole('heading', { name: 'Deals up to 90% Off' })).toBeVisible()
    await expect(text(page, 'Knit Sweater')).toHaveCount(0)
    await expect(text(page, 'Shop All Deals')).toHaveCount(0)
    await sandbox.endFaults()
    await expect(text(page, 'Knit Sweater')).toBeVisible()
    await expect(text(page, 'Shop All Deals')).toBeAttached()
  })
}

async function signUpForEmails(page: Page, email: string) {
  await page.goto(kDeals)
  await text(page, kEmailOffer).click()
  await page.getByRole('textbox').fill(email)
  await page.getByRole('textbox').blur()
  await page.getByRole('button', { name: 'Sign Me Up' }).click()
  await expect(page.getByRole('textbox')).toHaveCount(0)
  await expect(text(page, 'All Deals')).toBeVisible()
  await expect(page.getByText(kEmailOffer)).toHaveCount(0)
}
const isKeptOnDevice = (page: Page, email: string) =>
  page.evaluate((email) => JSON.stringify(localStorage).includes(email), email)

test('a guest is offered e-mails, until having signed up', async ({ page }) => {
  await signUpForEmails(page, 'guest@shop.test')
  expect(await isKeptOnDevice(page, 'guest@shop.test')).toBe(true)
})

test('a member whom nobody could read leaves no address on the device by signing up', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: 7001 })
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await signUpForEmails(page, 'ada@shop.test')
  expect(await isKeptOnDevice(page, 'ada@shop.test')).toBe(false)
})

test('a member turns notifications on, at the second try, and has the points for it', async ({
  page,
  context,
  server,
  sandbox,
}) => {
  await context.grantPermissions(['notifications'])
  await sandbox.fault({ service: 'partner', operation: kSubscribe, status: 500, times: 3 })
  await prepareShopper(page, server, { customer: 7001 })
  await page.goto(kDeals)
  await page.getByRole('switch', { name: kPushOffer }).click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect.poll(() => sandbox.requests('partner', kSubscribe)).toHaveLength(3)

  await sandbox.forgetRequests()
  await page.getByRole('switch', { name: kPushOffer }).click()
  await expect(text(page, kEmailOffer)).toBeVisible()
  const channels = async () =>
    (await sandbox.requests('partner', kSubscribe)).map(({ body }) => body.channelId).sort()
  await expect.poll(channels).toEqual(['deals', 'orders', 'rewards'])
  await tab(page, 'ACCOUNT').click()
  await expect(text(page, '50 points')).toBeVisible()
})

test('a subscriber whose phone does not notify is asked, until "Not Now"', async ({ page, server }) => {
  await prepareShopper(page, server, { customer: 7005 })
  await page.goto(kDeals)
  const { x, y, width, height } = (await text(page, 'Not Now').boundingBox())!
  await page.mouse.click(x + width + 60, y + height / 2) // is no answer
  await text(page, 'Not Now').click()
  await expect(text(page, kEmailOffer)).toBeVisible()
  await page.reload()
  await expect(text(page, kEmailOffer)).toBeVisible()
})

test('a member who is found late is not offered what they have', async ({
  page,
  context,
  server,
  sandbox,
}) => {
  await context.grantPermissions(['notifications'])
  await prepareShopper(page, server, { customer: 7005 })
  await sandbox.fault({ service: 'commerce', operation: 'customer', hold: true })
  await page.goto(kDeals)
  await expect(text(page, 'All Deals')).toBeVisible()
  await expect(text(page, kEmailOffer)).toHaveCount(0)
  await sandbox.endFaults()
  await expect(text(page, kEmailOffer)).toBeVisible()
})

test('a member who cannot be read is offered what a guest is', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: 7005 })
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await page.goto(kDeals)
  await expect(text(page, kEmailOffer)).toBeVisible()
})
