import { button, tab, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

test('the shop opens although no outside service answers', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'sdk' })
  await page.goto('/')
  await expect(page.getByTestId('HOME_TAB')).toBeVisible()
})

test('services forget the customer as soon as consent is withdrawn', async ({
  page,
  sandbox,
  server,
  baseURL,
}) => {
  const expiresAt = new Date(Date.now() + 1e9).toISOString()
  server.sandbox.world.customerTokens.set('token-of-ana', { customer: 7002, expiresAt })
  await page.addInitScript(
    ([key, token]) => sessionStorage.setItem(key!, token!),
    [`${baseURL}/customerToken`, JSON.stringify({ token: 'token-of-ana', expiresAt })],
  )
  const calls = async (sdk: string) => (await sandbox.records(sdk)).map(({ call, args }) => [call, ...args])

  await page.goto('/')
  await expect
    .poll(() => calls('sms'))
    .toContainEqual(['identify', { email: 'ana@shop.test', shopifyId: '7002' }])
  expect(await calls('push')).toContainEqual(['setUser', '7002'])
  expect(await calls('links')).toContainEqual(['setIdentity', '7002'])

  await sandbox.data({ consents: [{ id: 'C0004', granted: false }] })
  await expect.poll(async () => (await calls('sms')).at(-1)).toEqual(['clearUser'])
  expect((await calls('push')).at(-1)).toEqual(['resetUser'])
  expect((await calls('links')).at(-1)).toEqual(['logout'])

  await page.getByTestId('SHOP_TAB').click()
  await expect
    .poll(async () => (await calls('analytics')).at(-1))
    .toEqual(['trackState', 'shop', { pageName: 'shop' }])
  const visits = await sandbox.requests('recommendations', 'visitFrontPage')
  expect(visits.at(-1)?.body.variables.userIdType).toBe('BY_CID')
})

test('a member is at home before the consent is known, and named to others only then', async ({
  page,
  sandbox,
  server,
}) => {
  await prepareShopper(page, server, { customer: 7002, cart: { 10401: 1 } })
  await sandbox.fault({ service: 'sdk', operation: 'consent.start', hold: true })
  await page.goto('/')
  await expect(text(page, 'Hi Ana!')).toBeVisible()
  await tab(page, 'CART').click()
  await expect(button(page, 'Checkout')).toBeVisible()
  const names = async () =>
    (await Promise.all(['push', 'sms', 'links'].map((sdk) => sandbox.records(sdk))))
      .flat()
      .map(({ call }) => call)
      .filter((call) => /^(setUser|identify|setIdentity)$/.test(call))
  expect(await names()).toEqual([])

  await sandbox.endFaults()
  await expect.poll(names).toEqual(['setUser', 'identify', 'setIdentity'])
})
