import { button, commerceAnswer, heading, kFailure, press, subtab, tab, text, tiles } from './find.ts'
import { expect, test } from './fixtures.ts'
import { comeBack, prepareShopper, runClockUntil } from './shopper.ts'

const kAna = 7002

test.describe('a start that could not read who is shopping', () => {
  test.beforeEach(async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { customer: kAna, cart: { 10401: 2 } })
    await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500, times: 1 })
  })

  test('invites nobody, and mends itself when the app comes back to the front', async ({ page }) => {
    await page.goto('/account/rewards')
    await expect(text(page, kFailure)).toBeVisible()
    await tab(page, 'HOME').click()
    await expect(text(page, 'Hi')).toBeVisible()
    await expect(text(page, /Sign in|Join/)).toHaveCount(0)

    await comeBack(page)
    await expect(text(page, 'Hi Ana!')).toBeVisible()
    await tab(page, 'CART').click()
    await expect(button(page, 'Checkout')).toBeVisible()
  })

  test('mends itself when the connection returns, and by a press', async ({ page, context, sandbox }) => {
    await page.goto('/account/favorites')
    await expect(text(page, kFailure)).toBeVisible()
    await context.setOffline(true)
    const found = commerceAnswer(page, 'customer')
    await context.setOffline(false)
    await found
    await expect(text(page, kFailure)).toHaveCount(0)

    await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500, times: 1 })
    await page.reload()
    await press(page, 'Try Again')
    await expect(text(page, kFailure)).toHaveCount(0)
  })
})

test('bag and lists that the start could not read come by themselves when they are opened', async ({
  page,
  server,
  sandbox,
}) => {
  await sandbox.data({
    customers: [{ id: kAna, favorites: { products: [101], saved: [10401] } }],
  })
  await prepareShopper(page, server, { customer: kAna, cart: { 11501: 2 } })
  await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500 })
  await sandbox.fault({ service: 'favorites', status: 500 })
  await page.goto('/account/favorites')
  await expect(text(page, kFailure)).toBeVisible()
  await tab(page, 'CART').click()
  await expect(text(page, kFailure)).toBeVisible()
  await subtab(page, 'Saved for Later').click()
  await expect(text(page, kFailure)).toBeVisible()
  await tab(page, 'HOME').click()

  await sandbox.endFaults()
  await tab(page, 'CART').click()
  await expect(button(page, 'Checkout')).toBeVisible()
  await subtab(page, 'Saved for Later').click()
  await expect(text(page, 'Bolt Canvas Tote')).toBeVisible()
  await tab(page, 'ACCOUNT').click()
  await expect(text(page, 'Acme Silk Dress')).toBeVisible()
})

test('a member has the menus of the account while nobody answers who they are', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  await sandbox.fault({ service: 'commerce', operation: 'customer', hold: true })
  await page.goto('/account')
  for (const name of ['Addresses', 'Contact Us']) await expect(text(page, name)).toBeVisible()
  await expect(text(page, /Sign in|Join/)).toHaveCount(0)
  await sandbox.endFaults()
  await expect(text(page, 'Hi Ana')).toBeVisible()
})

test('recommendations that failed at the start come with the return of the app', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ service: 'recommendations', status: 500 })
  await page.goto('/')
  await expect(heading(page, 'Categories')).toBeAttached()
  await expect(heading(page, 'For You')).toHaveCount(0)
  await sandbox.endFaults()
  await comeBack(page)
  await expect(heading(page, 'For You')).toBeAttached()
})

test('pictures that did not come are asked for again, but not by a loop', async ({
  page,
  context,
  sandbox,
}) => {
  const picture = tiles(page).locator('img').first()
  const isShown = () => picture.evaluate((image: HTMLImageElement) => image.naturalWidth > 0)
  const attempts = async () => {
    const path = new URL((await picture.getAttribute('src'))!).pathname.replace('/images', '')
    return (await sandbox.requests('images', `GET ${path}`)).length
  }
  const giveUp = async (count: number) => {
    await runClockUntil(page, async () => (await attempts()) === count, 500)
    await page.clock.runFor(5000)
    expect(await attempts()).toBe(count)
  }
  await sandbox.fault({ service: 'images', status: 503 })
  await page.clock.install()
  await page.goto('/shop/pindex/women-coats')
  await tiles(page).first().hover()
  await giveUp(5)

  await page.mouse.wheel(0, 700)
  await expect(picture).not.toBeInViewport()
  await page.mouse.wheel(0, -700)
  await giveUp(10)

  await sandbox.endFaults()
  await context.setOffline(true)
  await context.setOffline(false)
  await expect.poll(isShown).toBe(true)
})
