import type { Page } from '@playwright/test'
import { kAda, kAna, signIn } from './accountPages.ts'
import { button, kFailure, tab, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'
import { askToLeave } from './webPages.ts'

const rows = (page: Page) => text(page, /^Order # \d+$/)
const summary = (page: Page) => page.getByRole('heading', { name: 'Summary' }).locator('..').locator('> div')

test('the sums of an order are each in their place', async ({ page, server, sandbox }) => {
  await sandbox.data({ orders: [{ id: 984, shipping: 4.95, tax: 0.8, lines: [{ variant: 12101 }] }] })
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account/orders/985')
  await expect(summary(page)).toHaveText([
    'Subtotal$100.00',
    'Discount SAVE20-$20.00',
    'Shipping$0.00',
    'Tax$0.00',
    'Gift Card / Rewards Credit-$12.50',
    'Total$67.50',
  ])
  await page.goto('/account/orders/984')
  await expect(summary(page)).toContainText(['Shipping$4.95', 'Tax$0.80', 'Total$15.65'])
})

test('a shipped order can be tracked and returned', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await page.getByLabel('Open Order Details - 986').click()
  await expect(text(page, /^(Shipped|Processing)$/)).toHaveText(['Shipped', 'Processing', 'Processing'])
  await expect(text(page, '•••• 4242')).toBeVisible()
  await expect(text(page, 'FINAL SALE - NO RETURNS')).toBeVisible()
  await expect(button(page, 'Start a Return')).toBeVisible()
  await button(page, 'Track').click()

  // Sellers enter these addresses: each page stands below its own host, and calls nobody without a press.
  const hostOf = (site: string) => text(page, new URL(server.sandbox.site(site)).host)
  const parcel = page.frameLocator('iframe')
  await expect(parcel.getByRole('heading')).toBeVisible()
  await expect(hostOf('tracking')).toBeVisible()
  const call = (number: string) =>
    page.frames()[1]!.evaluate((address) => {
      document.body.insertAdjacentHTML('beforeend', `<a href="${address}">${address}</a>`)
      document.querySelector<HTMLElement>(`a[href="${address}"]`)!.click()
    }, `tel:${number}`)
  await call('900')
  await call('911')
  await parcel.getByText('tel:911').click()
  await expect
    .poll(async () => (await sandbox.records('device')).map(({ args }) => args[0]))
    .toEqual(['tel:911'])
  expect(await askToLeave(page.frames()[1]!, server.sandbox.site('corporate'))).toBe(true)
  await expect(hostOf('corporate')).toBeVisible()
})

test('a guest follows a link, signs in and cancels the order', async ({ page, sandbox }) => {
  await page.goto('/account/orders/987')
  await signIn(page, 'ana@shop.test')
  await button(page, 'Cancel order').click()
  const portal = page.frameLocator('iframe')
  await portal.getByRole('button', { name: 'Cancel order' }).click()
  await expect(portal.getByRole('button', { name: 'Cancel order' })).toHaveCount(0)
  expect((await sandbox.requests('pages')).find(({ query }) => query.orderId)?.query.orderId).toBe('987')
  await sandbox.data({ customers: [{ id: kAna, points: 370 }] })
  await page.goBack()
  await expect(text(page, /^Order cancelled on/)).toHaveCount(4)
  await expect(button(page, 'Cancel order')).toHaveCount(0)
  await tab(page, 'ACCOUNT').click()
  await expect(text(page, '370 points')).toBeVisible()
})

test('a canceled order offers that no more, wherever it is opened again before it has been read', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account/orders')
  await text(page, 'Order # 987').click()
  await button(page, 'Cancel order').click()
  await page.frameLocator('iframe').getByRole('button', { name: 'Cancel order' }).click()
  await sandbox.fault({ service: 'commerce', hold: true })
  await page.goBack()
  await expect(text(page, 'Processing')).toHaveCount(4)
  await page.goBack()
  await text(page, 'Order # 987').click()
  await expect(text(page, 'Processing')).toHaveCount(4)
  await expect(button(page, 'Cancel order')).toHaveCount(0)
  await sandbox.endFaults()
  await expect(text(page, /^Order cancelled on/)).toHaveCount(4)
})

test('an order is there again for who signs in after the session has ended', async ({ page, server }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account/orders/987')
  await button(page, 'Cancel order').click()
  await expect(page.locator('iframe')).toBeVisible()
  server.sandbox.world.customerTokens.clear()
  await page.goBack()
  await signIn(page, 'ana@shop.test')
  await expect(text(page, 'Order # 987')).toBeVisible()
})

test('an order whose opening has found that the session had ended is there after the sign-in', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/')
  await expect(text(page, 'Hi Ana!')).toBeVisible()
  server.sandbox.world.customerTokens.clear()
  await sandbox.data({ pushes: [{ id: 'order', deepLink: 'corvane://account/orders/985' }] })
  await signIn(page, 'ana@shop.test')
  await expect(text(page, 'Order # 985')).toBeVisible()
})

test('an order that cannot be read again says so', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account/orders/987')
  await button(page, 'Cancel order').click()
  await expect(page.locator('iframe')).toBeVisible()
  await sandbox.fault({ service: 'commerce', operation: 'orderDetailsById', status: 500, times: 1 })
  await page.goBack()
  await expect(text(page, kFailure)).toBeInViewport()
  await expect(text(page, 'Order # 987')).toBeVisible()
})

test('lines whose products are gone each keep their place', async ({ page, server, sandbox }) => {
  await sandbox.data({ products: [104, 115].map((id) => ({ id, removed: true })) })
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account/orders/987')
  await expect(text(page, 'Details unavailable')).toHaveCount(2)
  await expect(text(page, 'Image no longer available')).toHaveCount(2)

  await sandbox.fault({ service: 'images', status: 404 })
  await page.goto('/account/orders/985')
  await expect(text(page, 'Image no longer available')).toBeVisible()
})

test("a missing order and another's are not found; an outage is no such answer", async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  for (const id of ['55', '424242', 'abc']) {
    await page.goto(`/account/orders/${id}`)
    await expect(text(page, 'Not Found')).toBeVisible()
  }
  await sandbox.fault({ service: 'commerce', operation: 'orderDetailsById', status: 500, times: 1 })
  await page.goto('/account/orders/985')
  await button(page, 'Try Again').click()
  await expect(text(page, 'Order # 985')).toBeVisible()
})

test('one order opened by a link is not taken for the history', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await sandbox.fault({ service: 'commerce', operation: 'customerOrderHistory', status: 500 })
  await page.goto('/account/orders/985')
  await expect(text(page, 'Order # 985')).toBeVisible()
  await page.getByTestId('ACCOUNT_TAB').click()
  await expect(text(page, kFailure)).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await button(page, 'View All').click()
  await expect(rows(page).first()).toHaveText('Order # 987')
})

test('among a thousand orders the search finds a line by its title', async ({ page, server, sandbox }) => {
  const orders = Array.from({ length: 1000 }, (_, index) => ({
    id: 20000 + index,
    lines:
      index === 500 ? [10401, 10101, 10301, 11501, 11601, 12101].map((variant) => ({ variant })) : undefined,
  }))
  await sandbox.data({ orders })
  await prepareShopper(page, server, { customer: kAda })
  await sandbox.fault({ service: 'commerce', operation: 'customerOrderHistory', status: 500, times: 1 })
  await page.goto('/account/orders')
  await button(page, 'Try Again').click()
  const search = page.getByPlaceholder('Search all orders')
  await search.pressSequentially('DRESS')
  await expect(rows(page)).toHaveText(['Order # 20500'])
  await expect(text(page, '+ 2')).toBeVisible()

  await search.fill('20500')
  await expect(text(page, 'Your search for “20500” did not match any results.')).toBeVisible()
  await button(page, 'Cancel Search').click()
  await expect(rows(page).nth(3)).toBeVisible()
  expect(await rows(page).count()).toBeLessThan(30)
})
