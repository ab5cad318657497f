import type { Page } from '@playwright/test'
import { kAna } from './accountPages.ts'
import { button, field, kFailure, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

const kCleo = 7005
const kOona = 7009
const kSettings = '/account/notifications'
const kEmailWrite = 'POST /partner/customers/communication-preferences'
const kNoProfile = 'There was an error creating your marketing profile.'

const toggle = (page: Page, name: string) => page.getByRole('switch', { name })

/** The browser's answer to the question whether the app may notify. */
const setPermission = (page: Page, state: PermissionState) =>
  page.addInitScript((answer) => {
    navigator.permissions.query = async () => ({ state: answer }) as PermissionStatus
  }, state)

test('two e-mail switches turned quickly are both on at the service', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await sandbox.fault({ service: 'partner', operation: kEmailWrite, hold: true })
  await page.goto(kSettings)
  await toggle(page, 'Daily Finds').click()
  await toggle(page, 'Livestreams').click()
  await sandbox.endFaults()
  await expect
    .poll(() => server.sandbox.world.customers.get(kAna)?.emails)
    .toMatchObject({ campaigns: false, dailyFinds: true, surveys: false, liveStreams: true })
  await expect(toggle(page, 'Livestreams')).toBeEnabled()
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(2)
})

test('without a marketing profile, and after a failed change, e-mails wait for a refresh', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kOona })
  await page.goto(kSettings)
  await expect(text(page, kNoProfile)).toBeVisible()
  await expect(toggle(page, 'Daily Finds')).toBeDisabled()
  await sandbox.data({
    customers: [
      { id: kOona, emails: { campaigns: false, dailyFinds: false, surveys: true, liveStreams: false } },
    ],
  })
  await button(page, 'Refresh').click()
  await expect(toggle(page, 'Shopper Surveys')).toBeChecked()

  await sandbox.fault({ service: 'partner', operation: kEmailWrite, status: 500 })
  await toggle(page, 'Daily Finds').click()
  await expect(text(page, kNoProfile)).toBeVisible()
  await expect(toggle(page, 'Daily Finds')).not.toBeChecked()
})

test('push channels are turned on and off, and a failure says so', async ({ page, server, sandbox }) => {
  await setPermission(page, 'granted')
  await prepareShopper(page, server, { customer: kCleo })
  await sandbox.fault({
    service: 'partner',
    operation: 'POST /partner/customers/push-notifications',
    status: 500,
    times: 1,
  })
  await page.goto(kSettings)
  await toggle(page, 'Order Updates').click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(toggle(page, 'Order Updates')).not.toBeChecked()
  await toggle(page, 'Order Updates').click()
  await toggle(page, 'Deals & Exclusives').first().click()
  await expect.poll(() => server.sandbox.world.customers.get(kCleo)?.push).toEqual(['orders'])
  await expect(text(page, kFailure)).toHaveCount(0)

  const operation = `GET /partner/customers/push-notifications/${kCleo}`
  await expect(toggle(page, 'Order Updates')).toBeEnabled()
  await sandbox.fault({ service: 'partner', operation, status: 500 })
  await toggle(page, 'Order Updates').click()
  await expect.poll(() => server.sandbox.world.customers.get(kCleo)?.push).toEqual([])
  await expect(toggle(page, 'Order Updates')).toBeEnabled()
  await expect(toggle(page, 'Order Updates')).not.toBeChecked()
  await expect(text(page, kFailure)).toHaveCount(0)
})

test('while the system blocks notifications, all channels read off', async ({ page, server, sandbox }) => {
  await setPermission(page, 'denied')
  await prepareShopper(page, server, { customer: kCleo })
  await page.goto(kSettings)
  await expect(
    text(page, 'To manage push notifications, please visit the Android Settings app.'),
  ).toBeVisible()
  await expect(toggle(page, 'Deals & Exclusives').first()).not.toBeChecked()
  await toggle(page, 'Order Updates').click()
  await button(page, 'Cancel').click()
  await expect(toggle(page, 'Order Updates')).not.toBeChecked()
  expect(await sandbox.requests('partner', 'POST /partner/customers/push-notifications')).toEqual([])
})

test.describe('deal alerts by e-mail', () => {
  async function openSignUp(page: Page) {
    await setPermission(page, 'granted')
    await page.goto('/shop/featured-deals')
    await page.getByRole('button', { name: /^Sign up for early access/ }).click()
  }

  test('a guest signs up; a failure keeps the modal open', async ({ page, sandbox }) => {
    const operation = 'POST /partner/customers/email'
    await sandbox.fault({ service: 'partner', operation, status: 500, times: 1 })
    await openSignUp(page)
    await field(page, 'Email Address').fill('guest')
    await field(page, 'Email Address').blur()
    await expect(text(page, 'You need to enter a valid email address')).toBeVisible()
    await expect(button(page, 'Sign Me Up')).toBeDisabled()
    await field(page, 'Email Address').fill('guest@shop.test')
    await button(page, 'Sign Me Up').click()
    await expect(text(page, kFailure)).toBeVisible()
    await button(page, 'Sign Me Up').click()
    await expect(field(page, 'Email Address')).toHaveCount(0)
    expect((await sandbox.lastRequest('partner', operation))?.body).toEqual({
      email: 'guest@shop.test',
      source: 'app-deals',
    })
  })

  test('a member without a marketing profile signs up too', async ({ page, server, sandbox }) => {
    await sandbox.data({ customers: [{ id: kOona, push: ['deals'] }] })
    await prepareShopper(page, server, { customer: kOona })
    await openSignUp(page)
    await button(page, 'Sign Me Up').click()
    await expect(field(page, 'Email Address')).toHaveCount(0)
    expect(server.sandbox.world.customers.get(kOona)?.emails).toMatchObject({ campaigns: true })
  })

  test("a member's livestream choice stays as it was", async ({ page, server, sandbox }) => {
    await sandbox.data({ customers: [{ id: kAna, push: ['deals'] }] })
    await prepareShopper(page, server, { customer: kAna })
    await openSignUp(page)
    await expect(field(page, 'Email Address')).toHaveValue('ana@shop.test')
    await expect(field(page, 'Email Address')).not.toBeEditable()
    await button(page, 'Sign Me Up').click()
    await expect
      .poll(() => server.sandbox.world.customers.get(kAna)?.emails)
      .toMatchObject({ campaigns: true, dailyFinds: true, surveys: true, liveStreams: false })
  })
})
