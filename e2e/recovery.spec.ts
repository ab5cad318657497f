import { button, heading, kFailure, press, tab, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { comeBack, prepareShopper } from './shopper.ts'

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
    await context.setOffline(false)
    await expect(text(page, kFailure)).toHaveCount(0)

    await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500, times: 1 })
    await page.reload()
    await press(page, 'Try Again')
    await expect(text(page, kFailure)).toHaveCount(0)
  })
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
