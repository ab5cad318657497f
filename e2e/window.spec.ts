import type { Locator, Page } from '@playwright/test'
import { button, heading, searchBar, tab } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper, stretchLimit } from './shopper.ts'

type Move = { previousRect: DOMRect; currentRect: DOMRect }

const kListing = '/shop/pindex?term=dress'
const edgesOf = async (locator: Locator) => {
  const { x, y, width, height } = (await locator.boundingBox())!
  return { left: x, top: y, right: x + width, bottom: y + height }
}
const openSort = (page: Page) => page.getByLabel(/^Sort Method/).click()

for (const { link, who = 'a guest', customer } of [
  { link: '/shop' },
  { link: '/shop/pindex/men-coats' },
  { link: '/account' },
  { link: '/account', who: 'a member without orders', customer: 7003 },
  { link: '/product/101' },
  { link: '/product/104' }, // its seller has no name to show
]) {
  test(`what ${link} shows ${who} stays where it is when it is opened by its address`, async ({
    page,
    server,
  }) => {
    await prepareShopper(page, server, { customer })
    await stretchLimit(page, 600) // for what stands at the top of the account
    await page.addInitScript(() => {
      const moves: number[] = []
      Object.assign(window, { moves })
      new PerformanceObserver((list) => {
        for (const { sources } of list.getEntries() as (PerformanceEntry & { sources: Move[] })[])
          moves.push(...sources.map(({ previousRect, currentRect }) => currentRect.y - previousRect.y))
      }).observe({ type: 'layout-shift', buffered: true })
    })
    await page.goto(link)
    await page.waitForLoadState('networkidle')
    const moves = await page.evaluate(() => (window as unknown as { moves: number[] }).moves)
    expect(moves.filter(Boolean)).toEqual([])
  })
}

test('what confirms a new piece in the bag stands above the tabs of a phone with three buttons', async ({
  page,
  server,
  devTools,
}) => {
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom: 48 } })
  await prepareShopper(page, server, { customer: 7004 })
  await page.goto('/account/favorites')
  await button(page, /^Add to Bag/)
    .first()
    .click()
  await expect(heading(page, 'Choose your size and color')).toBeVisible()
  await button(page, 'Add to Bag').last().click()
  const tabs = await edgesOf(tab(page, 'CART'))
  const message = page.getByText('Item has been added to your bag.')
  expect(await message.evaluate((words) => words.getBoundingClientRect().bottom)).toBeLessThan(tabs.top)
})

test('the search field shows its whole placeholder beside "Cancel"', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 })
  await page.goto('/shop')
  await searchBar(page).focus()
  await expect(button(page, 'Cancel Search')).toBeVisible()
  const room = () =>
    searchBar(page).evaluate((field: HTMLInputElement) => {
      const { font, paddingLeft } = getComputedStyle(field)
      const letters = document.createElement('canvas').getContext('2d')!
      letters.font = font
      const { width } = field.getBoundingClientRect()
      return width - Number.parseFloat(paddingLeft) - letters.measureText(field.placeholder).width
    })
  await expect.poll(room).toBeGreaterThanOrEqual(0)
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
    const picture = page
      .getByLabel(/^Open Product/)
      .locator('img')
      .first()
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
