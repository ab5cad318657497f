import type { Page } from '@playwright/test'
import { comeBackLate, expect, kIris, kTheo, logInWithPayPal, test } from './ambassador.ts'
import { button, kFailure, text } from './find.ts'

const service = 'ambassador'
const kAuthorization = 'PUT /accounts/:id/withdrawals/paypal/authorization'
const kPayments = 'GET /commissions/:id/transactions/payments'

async function askToRemove(page: Page, choice: string) {
  await text(page, 'Remove').click()
  await page.getByRole('alertdialog').getByRole('button', { name: choice }).click()
}

test('Iris declines, then connects PayPal, and removes it again', async ({ page, sandbox, openProgram }) => {
  await openProgram(kIris)
  const reminder = text(page, 'You need to add your Paypal account so we can pay you.')
  await expect(reminder).toBeVisible()
  await logInWithPayPal(page, 'Decline')
  await expect(page.getByText('Log in with PayPal')).toHaveCount(0)
  await expect.poll(async () => JSON.stringify(await sandbox.records('crash'))).toContain('No code returned')

  await logInWithPayPal(page, 'Agree')
  await expect(text(page, 'PayPal iris@shop.test')).toBeVisible()
  await expect(reminder).toHaveCount(0)
  await expect(page).toHaveURL('/account/influencer')
  expect(await sandbox.requests(service, kAuthorization)).toMatchObject([
    { status: 200, body: { scope: 'openid%20email' } },
  ])

  await askToRemove(page, 'Cancel')
  await askToRemove(page, 'Yes, Remove')
  await expect(button(page, '+ PayPal')).toBeVisible()
  expect(await sandbox.requests(service, 'DELETE /accounts/:id/withdrawals/paypal')).toHaveLength(1)
})

test('a failed removal says so; one that succeeded holds without being read again', async ({
  page,
  sandbox,
  openProgram,
}) => {
  await sandbox.fault({
    service,
    operation: 'DELETE /accounts/:id/withdrawals/paypal',
    status: 500,
    times: 1,
  })
  await openProgram(kTheo)
  await askToRemove(page, 'Yes, Remove')
  await expect(text(page, kFailure)).toBeVisible()
  await sandbox.fault({ service, operation: 'GET /accounts/:id/withdrawals', status: 500 })
  await askToRemove(page, 'Yes, Remove')
  await expect(button(page, '+ PayPal')).toBeVisible()
  await expect(text(page, kFailure)).toHaveCount(0)
})

test('the PayPal login may return to a site that no other page leads to', async ({
  page,
  server,
  openProgram,
}) => {
  const { site, port } = server.sandbox
  await page.route('**/config.js', async (route) => {
    const script = await (await route.fetch()).text()
    const body = `${script}\ncorvaneConfig.PAYPAL_LOGIN_RETURN_URL = '${site('foreign')}/done'`
    await route.fulfill({ contentType: 'text/javascript', body })
  })
  // The sandbox's login page knows the shop's address alone.
  await page.route(/\/connect\?/, async (route) => {
    const url = new URL(route.request().url().replace(site('foreign'), site('shop')))
    const headers = { ...route.request().headers(), host: url.host }
    const response = await route.fetch({
      url: `http://127.0.0.1:${port}${url.pathname}${url.search}`,
      headers,
    })
    const body = (await response.text()).replaceAll(`${site('shop')}/done`, `${site('foreign')}/done`)
    await route.fulfill({ response, body })
  })
  await openProgram(kIris)
  await logInWithPayPal(page, 'Agree')
  await expect(text(page, 'PayPal iris@shop.test')).toBeVisible()
})

test('without its settings the PayPal login is not offered', async ({ page, openProgram }) => {
  await page.route('**/config.js', async (route) => {
    const script = await (await route.fetch()).text()
    const body = `${script}\ndelete corvaneConfig.PAYPAL_LOGIN_CLIENT_ID`
    await route.fulfill({ contentType: 'text/javascript', body })
  })
  await openProgram(kIris)
  await button(page, '+ PayPal').click()
  await expect(text(page, 'Connect your PayPal account to withdraw your payments')).toBeVisible()
  await expect(text(page, 'Log in with PayPal')).toHaveCount(0)
})

test('the dashboard shows the service’s sums, and points only to those who have some', async ({
  page,
  sandbox,
  openProgram,
}) => {
  const body = { paidAllTime: '1234.5', earnedMtd: 20, pending: 1.005 }
  await sandbox.fault({ service, operation: 'GET /commissions/:id', body })
  await openProgram(kIris)
  for (const sum of ['$1234.50', '$20.00', '$1.01']) await expect(text(page, sum)).toBeVisible()
  await expect(text(page, 'Earnings')).toHaveCount(0)
  await button(page, 'View more info - This Month').click()
  await expect(text(page, 'Commissions earned this month.')).toBeVisible()

  const award = {
    points: 15,
    name: 'Commission',
    orderId: '1',
    activityId: 'brand_ambassador_award',
    createdTime: '2025-01-05',
  }
  await sandbox.data({ customers: [{ id: kIris, events: [award] }] })
  await page.reload()
  for (const words of ['Earnings', '0 pts', '15 pts']) await expect(text(page, words)).toBeVisible()
  await button(page, 'View Points History').click()
  await expect(page.getByText(/15.*\(Pending\)/)).toBeVisible()
})

for (const timezoneId of ['Pacific/Honolulu', 'Pacific/Kiritimati']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId })
    test('Theo’s payments fill three pages', async ({ page, openProgram }) => {
      await openProgram(kTheo)
      await button(page, 'View Payment History').click()
      await expect(text(page, '$40.00 (Pending)')).toBeVisible()
      await expect(text(page, '03/15/24')).toBeVisible()
      await page.getByRole('button', { name: /page 3/i }).click()
      await expect(text(page, 'Payment made to PayPal account')).toHaveCount(1)
      await expect(text(page, '12/15/20')).toBeVisible()
    })
  })
}

test('a failed first page is no empty history, and a failed later one leads back to the page shown', async ({
  page,
  sandbox,
  openProgram,
}) => {
  await sandbox.fault({ service, operation: kPayments, status: 500, times: 1 })
  await openProgram(kTheo)
  await button(page, 'View Payment History').click()
  await button(page, 'Try Again').click()
  await expect(text(page, '$40.00 (Pending)')).toBeVisible()

  const next = page.getByRole('button', { name: /next page/i })
  await sandbox.fault({ service, operation: kPayments, status: 500, times: 1 })
  await next.click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(text(page, '$40.00 (Pending)')).toBeVisible()
  await next.click()
  await expect(text(page, 'Payment made to PayPal account')).toHaveCount(20)
  expect((await sandbox.requests(service, kPayments)).map(({ query }) => query.page)).toEqual([
    '1',
    '1',
    '2',
    '2',
  ])
})

test('the page of a history that was shown last outlasts missed renewals, and is the one that is renewed', async ({
  page,
  sandbox,
  openProgram,
}) => {
  await page.clock.install()
  await openProgram(kTheo)
  await button(page, 'View Payment History').click()
  await page.getByRole('button', { name: /page 3/i }).click()
  const last = text(page, '12/15/20')
  await expect(last).toBeVisible()
  await sandbox.fault({ service, operation: kPayments, status: 500, times: 1 })
  await page.getByRole('button', { name: /page 1/i }).click()
  await expect(text(page, kFailure)).toBeVisible()

  await comeBackLate(page, sandbox, kPayments)
  await expect(last).toBeVisible()
  await sandbox.endFaults()
  await expect(text(page, kFailure)).toHaveCount(0)
  await expect(last).toBeVisible()
  expect((await sandbox.requests(service, kPayments)).map(({ query }) => query.page)).toEqual(['3'])
})

test('a page without a readable entry is no empty history, and others can be opened', async ({
  page,
  sandbox,
  openProgram,
}) => {
  const body = { total: 41, results: [{ amount: 'much', status: 'paid' }] }
  await sandbox.fault({ service, operation: kPayments, body, times: 1 })
  await openProgram(kTheo)
  await button(page, 'View Payment History').click()
  await expect(text(page, kFailure)).toBeVisible()
  await page.getByRole('button', { name: /page 2/i }).click()
  await expect(text(page, 'Payment made to PayPal account')).toHaveCount(20)
})

test('a balance that cannot be read again stays, and the page says so', async ({
  page,
  sandbox,
  openProgram,
}) => {
  await openProgram(kIris)
  const next = page.getByText(/^Next payment date/)
  await expect(next).toBeVisible()
  await expect(text(page, 'This Month')).toBeVisible()
  await sandbox.fault({ service, operation: 'GET /commissions/:id/balances', status: 500 })
  await button(page, 'Edit').click()
  await page.getByLabel('Username or URL').fill('iris.two')
  await button(page, 'Save').click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(next).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(text(page, kFailure)).toHaveCount(0)
})

test('points that cannot be read are not silently none', async ({ page, sandbox, openProgram }) => {
  await sandbox.fault({ service, operation: 'GET /brand-ambassadors/:id/commissions', status: 500, times: 1 })
  await openProgram(kIris)
  await expect(text(page, kFailure)).toBeVisible()
  await expect(text(page, 'This Month')).toBeVisible()
  await button(page, 'Try Again').click()
  await expect(text(page, kFailure)).toHaveCount(0)
})

test('a commission opens to its lines; without lines it has no order number', async ({
  page,
  sandbox,
  openProgram,
}) => {
  const orderTransactions = [
    { commission: 2, title: 'Silk Dress', returned: true },
    { commission: 3.5, returned: false },
  ]
  const commissions = [
    { orderId: '1', orderDate: '2025-03-01', commission: 5.5, pending: true, orderTransactions },
    { orderId: '2', commission: 9, pending: false },
  ]
  await sandbox.data({ customers: [{ id: kIris, ambassador: { commissions } }] })
  await openProgram(kIris)
  await button(page, 'View History').click()
  await button(page, 'Order #1').click()
  for (const words of ['03/01/25', '$2.00', '(returned)', '-', '$9.00'])
    await expect(text(page, words)).toBeInViewport()
  await expect(text(page, 'Order #2')).toHaveCount(0)
  await button(page, 'View more info - $5.50 (Pending)').click()
  await expect(text(page, 'Commissions become payable once the return window has closed.')).toBeVisible()
})
