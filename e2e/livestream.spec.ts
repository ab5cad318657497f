import type { Page } from '@playwright/test'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

const kTote = 10401
const kClip = 12101
/** One to an order */
const kCap = 10601

const live = (page: Page) => page.frameLocator('iframe')
const answers = (page: Page) => live(page).locator('#answers li')
const answer = (id: number | string) => JSON.stringify({ type: 'cartResponse', payload: { items: [{ id }] } })
const add = (id: number | string) => ({ type: 'addToCart', payload: { id } })
const update = (itemId: number, quantity: number) => ({
  type: 'updateItemInCart',
  payload: { itemId, quantity },
})

/** Posts as the live page, all at once. */
const post = (page: Page, ...messages: object[]) =>
  live(page)
    .getByRole('heading', { name: 'Corvane Live' })
    .evaluate((_, all) => {
      for (const message of all) (window as any).ReactNativeWebView.postMessage(JSON.stringify(message))
    }, messages)

test('the live page adds a product, changes its number, removes it and starts the checkout', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ service: 'partner', status: 500 }) // points have no say
  await page.goto('/shop')
  await page.getByRole('button', { name: 'Watch and Shop' }).click()
  await expect(page).toHaveURL('/livestream')

  const steps = [
    ['Acme Hair Clip', 'Add'],
    ['Bolt Canvas Tote', 'Add'],
    ['Bolt Canvas Tote', 'More'],
    ['Acme Hair Clip', 'Less'],
  ]
  for (const [index, [product, button]] of steps.entries()) {
    await live(page).getByRole('group', { name: product }).getByRole('button', { name: button }).click()
    await expect(answers(page)).toHaveCount(index + 1)
  }
  await live(page).getByRole('button', { name: 'Bag state' }).click()
  await expect(answers(page)).toHaveText([kClip, kTote, kTote, kClip, '123'].map(answer))

  await live(page).getByRole('button', { name: 'Checkout' }).dblclick()
  await expect(page).toHaveURL(/\/bag/)
  const checkout = page.frameLocator('iframe:visible')
  await expect(checkout.getByText('$29.98').first()).toBeVisible()
  expect(await page.getByText('The checkout was not opened').count()).toBe(0)
  await expect(checkout.getByText('Hair Clip')).toHaveCount(0)
})

test('the bag never grows beyond its limits, and what is refused gets no answer', async ({
  page,
  server,
}) => {
  await prepareShopper(page, server, { cart: { 11701: 28, [kCap]: 1 } })
  await page.goto('/livestream')
  await post(
    page,
    add('acme-silk-dress'),
    add(`${kTote}`),
    add(kClip),
    update(kTote, 2),
    update(kTote, -1),
    update(10101, 1),
    update(11701, 27),
    update(kCap, 2),
    update(11701, 26),
  )
  await expect(answers(page)).toHaveText([`${kTote}`, 11701, 11701].map(answer))
  const lines = [...server.sandbox.world.carts.values()].flatMap((cart) => cart.lines)
  expect(lines.map(({ quantity }) => quantity).sort()).toEqual([1, 1, 26])
})

test('without a bag there is no checkout to find', async ({ page }) => {
  await page.goto('/livestream')
  await live(page).getByRole('button', { name: 'Checkout' }).click()
  await expect(page).toHaveURL(/\/bag/)
  await expect(page.getByText("Sorry, we couldn't find the page you were looking for.")).toBeVisible()
})

test('back goes through the pages, then leaves; the bell opens the notifications', async ({
  page,
  server,
}) => {
  await prepareShopper(page, server, { customer: 7001 })
  await page.goto('/livestream')
  await page.getByRole('button', { name: 'Notifications' }).click()
  await expect(page).toHaveURL('/account/notifications')

  await page.goto('/livestream')
  const heading = live(page).getByRole('heading', { name: 'Corvane Live' })
  await heading.evaluate(() => location.assign('/pages/faq'))
  await expect(live(page).getByRole('heading', { name: 'Frequently Asked Questions' })).toBeVisible()
  await page.getByLabel('Go Back').click()
  await expect(heading).toBeVisible()
  await page.getByLabel('Go Back').click()
  await expect(page).toHaveURL('/')
})

test('a page of another allowed site cannot fill the bag', async ({ page, server, sandbox }) => {
  await page.goto('/livestream')
  const heading = live(page).getByRole('heading', { name: 'Corvane Live' })
  const other = server.sandbox.site('corporate')
  await heading.evaluate((_, address) => location.assign(address), other)
  await expect.poll(() => page.frames()[1]?.url()).toContain(other)
  await live(page)
    .getByRole('heading')
    .first()
    .evaluate((_, message) => {
      ;(window as any).ReactNativeWebView.postMessage(JSON.stringify(message))
    }, add(kClip))

  // Requests are served in order: the answer to a later one shows that the first was never taken up.
  await page.getByLabel('Go Back').click()
  await post(page, add(kTote))
  await expect(answers(page)).toHaveText([answer(kTote)])
  expect(await sandbox.requests('commerce', 'productByVariantId')).toHaveLength(1)
})
