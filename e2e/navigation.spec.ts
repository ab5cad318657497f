import type { Locator, Page } from '@playwright/test'
import { button, commerceAnswer, field, tab } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper, stopClock } from './shopper.ts'

const kListing = '/shop/pindex/women-coats'
const back = (page: Page) => page.getByRole('button', { name: 'Go Back' })
const named = (page: Page, name: string | null) => page.getByRole('button', { name: name!, exact: true })
const products = (page: Page) => page.getByRole('button', { name: /^Open Product - / })

test('the way back leads through pages and tabs, and each is found as it was left', async ({ page }) => {
  await page.goto(kListing)
  const tiles = products(page)
  const first = await tiles.first().getAttribute('aria-label')
  await tiles.first().hover()
  await page.mouse.wheel(0, 2000)
  await expect(named(page, first)).not.toBeInViewport()
  const inView = await tiles.evaluateAll((all) => {
    const tops = all.map((one) => one.getBoundingClientRect().top)
    return tops.findIndex((top) => top > 150 && top < 600)
  })
  // Two coats may have the same name.
  const seen = named(page, await tiles.nth(inView).getAttribute('aria-label')).first()

  await seen.click()
  await expect(page).toHaveURL(/\/product\/\d+$/)
  const product = page.url()
  await expect(tab(page, 'SHOP')).toBeHidden()
  await page.getByLabel('Go to Bag').click()
  await expect(page).toHaveURL('/bag')
  await expect(tab(page, 'SHOP')).toBeVisible()

  await page.goBack()
  await expect(page).toHaveURL(product)
  await back(page).click()
  await expect(page).toHaveURL(kListing)
  await expect(seen).toBeInViewport()
  await page.goForward()
  await expect(page).toHaveURL(product)
  await page.goBack()

  await tab(page, 'BRANDS').click()
  await expect(page).toHaveURL('/brands')
  await page.keyboard.press('Escape')
  await expect(page).toHaveURL(kListing)
  await expect(seen).toBeInViewport()
})

test.describe('above an open modal', () => {
  const modal = (page: Page) => page.getByText('Not a Member?')

  test.beforeEach(async ({ page }) => {
    await page.goto(kListing)
    await page
      .getByRole('button', { name: /^Add to Favorite/ })
      .first()
      .click()
    await expect(modal(page)).toBeVisible()
  })

  test('a link that comes in closes it and shows its page', async ({ page, sandbox }) => {
    const parameters = { '+clicked_branch_link': true, $deeplink_path: 'product/102' }
    await sandbox.data({ links: [{ id: 'l1', parameters }] })
    await expect(page).toHaveURL('/product/102')
    await expect(modal(page)).toHaveCount(0)
    await back(page).click()
    await expect(page).toHaveURL('/')
    await expect(tab(page, 'HOME')).toBeVisible()
  })

  test('another one closes by itself, and the first is still there', async ({ page }) => {
    await page.getByText('Join Now').click()
    await page.getByText(/terms/i).last().click()
    await expect(page.locator('iframe')).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(page.locator('iframe')).toHaveCount(0)
    await expect(page.getByText('Become a Member')).toBeVisible()
  })

  test('"forward" does not bring back what was closed', async ({ page }) => {
    await page.goBack()
    await expect(modal(page)).toHaveCount(0)
    await page.goForward()
    await expect(modal(page)).toHaveCount(0)
    await products(page).first().click()
    await expect(page).toHaveURL(/\/product\/\d+$/)
  })
})

test.describe('an impatient shopper', () => {
  const place = async (locator: Locator) => {
    const { x, y, width, height } = (await locator.boundingBox())!
    return [x + width / 2, y + height / 2] as const
  }
  const layers = (page: Page) => page.locator('[aria-modal]')

  for (const [how, tap] of [
    ['finger', (page: Page, x: number, y: number) => page.touchscreen.tap(x, y)],
    ['mouse', (page: Page, x: number, y: number) => page.mouse.click(x, y)],
  ] as const) {
    test(`who taps twice by ${how} presses nothing on the page or sheet that opens`, async ({ page }) => {
      await page.clock.install()
      await page.goto(kListing)
      const [x, y] = await place(products(page).first())
      await stopClock(page)
      await tap(page, x, y)
      await page.clock.runFor(300)
      await expect(page).toHaveURL(/\/product\/\d+$/)
      await tap(page, x + 5, y)
      await page.clock.runFor(50)
      await expect(layers(page)).toHaveCount(0)
      // A press elsewhere counts, however soon it comes, and so does a late one.
      await expect(button(page, 'Add to Bag').first()).toBeVisible() // drawn whole, while no time passes
      const [backX, backY] = await place(back(page))
      await tap(page, backX, backY)
      await page.clock.runFor(1000)
      await expect(page).toHaveURL(kListing)

      const [chipX, chipY] = await place(button(page, 'Filter - Price'))
      await tap(page, chipX, chipY)
      await page.clock.runFor(300)
      await expect(layers(page)).toHaveCount(1)
      await tap(page, chipX, chipY)
      await page.clock.runFor(1000)
      await expect(layers(page)).toHaveCount(1)
    })
  }
})

test('two hearts pressed at once ask to sign in once, and both are kept', async ({ page }) => {
  await page.goto(kListing)
  const hearts = page.getByRole('button', { name: /^Add to Favorite/ })
  await expect(hearts.nth(1)).toBeVisible()
  await hearts.evaluateAll((all) => {
    for (const heart of all.slice(0, 2)) (heart as HTMLElement).click()
  })
  await button(page, 'Sign In').click()
  await field(page, 'Email').fill('ana@shop.test')
  await field(page, 'Password').fill('Passw0rd1')
  await button(page, 'Sign In').last().click()
  await expect(page.getByRole('button', { name: /^Remove from Favorite/ })).toHaveCount(2)
  await expect(page.getByLabel('Password')).toHaveCount(0)
})

test.describe('a link to another page', () => {
  for (const [what, path, beneath] of [
    ['a product for members', '/product/113', '/'],
    ['the orders', '/account/orders', '/'],
  ]) {
    test(`takes the place of ${what}, for which a guest should sign in`, async ({ page, sandbox }) => {
      await page.goto(path!)
      await expect(page.getByText('Not a Member?')).toBeVisible()
      const parameters = { '+clicked_branch_link': true, $deeplink_path: 'product/102' }
      await sandbox.data({ links: [{ id: 'l1', parameters }] })
      await expect(page).toHaveURL('/product/102')
      await expect(page.getByText('Not a Member?')).toHaveCount(0)
      await expect(button(page, 'Buy It Now')).toBeVisible()
      await back(page).click()
      await expect(page).toHaveURL(beneath!)
    })
  }

  test('stays above a search that turns out to stand for a category', async ({ page, sandbox }) => {
    await sandbox.fault({ service: 'partner', operation: 'GET /search', hold: true })
    await page.goto('/shop/pindex?term=gowns')
    await expect(back(page)).toBeVisible()
    const parameters = { '+clicked_branch_link': true, $deeplink_path: 'shop/collections/curated-deals' }
    await sandbox.data({ links: [{ id: 'l1', parameters }] })
    await expect(page).toHaveURL('/shop/collections/curated-deals')
    await sandbox.endFaults()
    await expect(products(page).first()).toBeVisible()
    await back(page).click()
    await expect(page).toHaveURL('/shop/pindex/women-dresses')
  })
})

const late: Record<string, { path: string; customer?: number; operation: string; control: string | RegExp }> =
  {
    'the checkout of a product': {
      path: '/product/104',
      operation: 'cartCreate',
      control: 'Buy It Now',
    },
    'the sheet of a list': {
      path: '/account/favorites',
      customer: 7004,
      operation: 'product',
      control: /^Add to Bag/,
    },
  }
for (const [what, { path, customer, operation, control }] of Object.entries(late)) {
  test(`${what} does not open over what the shopper does now`, async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { customer })
    await page.goto(path)
    await expect(button(page, control).first()).toBeVisible()
    await sandbox.fault({ service: 'commerce', operation, hold: true })
    await button(page, control).first().click()
    await page.keyboard.press('Escape')
    await tab(page, 'SHOP').click()
    const answered = commerceAnswer(page, operation)
    await sandbox.endFaults()
    await answered
    await tab(page, 'BRANDS').click() // a step in which the answer is taken up
    await expect(page).toHaveURL('/brands')
    await expect(page.locator('iframe')).toHaveCount(0)
  })
}
