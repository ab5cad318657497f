import type { Page } from '@playwright/test'
import { enterAddress, kAda, kAna, signIn } from './accountPages.ts'
import { button, commerceAnswer, field, kFailure, press, tab, text, tiles } from './find.ts'
import { expect, test } from './fixtures.ts'
import { comeBack, prepareShopper, stopClock } from './shopper.ts'

const kEnded = 'Your session has ended. Please sign in again.'
const kUpdated = 'Password Updated Successfully'
const tokens = (page: Page) =>
  page.evaluate(() => Object.keys(sessionStorage).filter((key) => /Token$/.test(key)))

async function signInAgain(page: Page, email: string, password?: string) {
  await button(page, 'Sign In').click()
  await signIn(page, email, password)
}

test('a guest is invited, signs in, and finds points, reward and orders', async ({ page, sandbox }) => {
  await page.goto('/account')
  await expect(button(page, 'Refund Policy')).toBeVisible()
  await expect(button(page, 'Sign Out')).toHaveCount(0)
  await signInAgain(page, 'ana@shop.test')

  await expect(text(page, 'Hi Ana')).toBeVisible()
  await expect(page.getByLabel('Open Order Details - 987')).toContainText('+2 Items')
  expect(await sandbox.requests('commerce', 'customerOrderHistory')).toHaveLength(1)
  await expect(text(page, '$10 off')).toBeVisible()
  await button(page, 'Close').click()
  await expect(text(page, '$10 off')).toHaveCount(0)
  await button(page, 'You have 500 points').click()
  await expect(page).toHaveURL('/account/rewards')
})

test('a customer without a name, orders or rewards is greeted and told of expiring points', async ({
  page,
  server,
  sandbox,
}) => {
  const expirationDate = new Date(Date.now() + 10 * 86_400_000).toISOString()
  await sandbox.data({
    customers: [{ id: 7100, firstName: '', points: 1, expirations: [{ points: 1, expirationDate }] }],
  })
  await prepareShopper(page, server, { customer: 7100 })
  await page.goto('/account')
  await expect(page.getByRole('heading', { name: 'Hi', exact: true })).toBeVisible()
  await expect(text(page, 'Your 1 point expire soon!')).toBeVisible()
  await expect(text(page, 'You haven’t purchased anything yet.')).toBeVisible()
})

test('a member whom the start could not read is not taken for a guest', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await page.goto('/account')
  await expect(text(page, kFailure)).toBeVisible()
  await expect(button(page, 'Create Account')).toHaveCount(0)
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(page.getByLabel('Open Order Details - 987')).toBeVisible()
})

test('the end of a session is told once, and a new sign-in goes on where it ended', async ({
  page,
  server,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await expect(page.getByLabel('Open Order Details - 987')).toBeVisible()
  server.sandbox.world.customerTokens.clear()
  await button(page, 'View All').click()
  await expect(text(page, kEnded)).toBeVisible()
  await signIn(page, 'ana@shop.test')
  await expect(text(page, 'Order # 987')).toBeVisible()

  server.sandbox.world.customerTokens.clear()
  await page.reload()
  await expect(text(page, kEnded)).toBeVisible()
  expect(await tokens(page)).toEqual([])
  await page.getByLabel('Go Back').last().click()
  await expect(page).toHaveURL('/')
  await page.getByTestId('ACCOUNT_TAB').click()
  await expect(button(page, 'Create Account')).toBeVisible()
  await expect(text(page, kEnded)).toHaveCount(0)
})

for (const [who, path, seen, answer] of [
  ['who does not sign in', '/product/104', 'Canvas Tote', (page: Page) => page.goBack()],
  ['the next customer', '/landing/summer', 'Summer', (page: Page) => signIn(page, 'ben@shop.test')],
  ['the same one', '/account/orders/987', 'Order # 987', (page: Page) => signIn(page, 'ana@shop.test')],
] as const) {
  test(`a start with an ended session keeps its page for ${who}`, async ({ page, server }) => {
    await prepareShopper(page, server, { customer: kAna })
    server.sandbox.world.customerTokens.clear()
    await page.goto(path)
    await expect(text(page, kEnded)).toBeVisible()
    await answer(page)
    await expect(text(page, kEnded)).toHaveCount(0)
    await expect(text(page, seen).first()).toBeVisible()
    await expect(page).toHaveURL(path)
  })
}

test('who does not sign in again after the end of a session finds no form of a member', async ({
  page,
  server,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await button(page, 'Profile').click()
  await field(page, 'Last Name').fill('Reyes')
  server.sandbox.world.customerTokens.clear()
  await button(page, 'Update').click()
  await expect(text(page, kEnded)).toBeVisible()
  await page.getByLabel('Go Back').last().click()
  await expect(page).toHaveURL('/')
  await tab(page, 'ACCOUNT').click()
  await expect(button(page, 'Create Account')).toBeVisible()
})

test('a half-filled form waits for its customer while the session ends', async ({ page, server }) => {
  await page.clock.install()
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await button(page, 'Profile').click()
  await field(page, 'Last Name').fill('Half a na')
  server.sandbox.world.customerTokens.clear()
  await page.clock.fastForward(11 * 60_000)
  await comeBack(page)
  await expect(text(page, kEnded)).toBeVisible()
  await signIn(page, 'ana@shop.test')
  await expect(text(page, kEnded)).toHaveCount(0)
  await expect(field(page, 'Last Name')).toHaveValue('Half a na')
})

test('who closes the form while it signs them in again keeps the page', async ({ page, server, sandbox }) => {
  const kCoats = '/shop/pindex/women-coats'
  await page.clock.install()
  await prepareShopper(page, server, { customer: kAna })
  await page.goto(kCoats)
  await expect(tiles(page).first()).toBeVisible()
  server.sandbox.world.customerTokens.clear()
  await page.clock.fastForward(11 * 60_000)
  await comeBack(page)
  await expect(text(page, kEnded)).toBeVisible()
  await sandbox.fault({ service: 'commerce', operation: 'customerAccessTokenCreate', hold: true })
  await signIn(page, 'ana@shop.test')
  await page.getByLabel('Go Back').last().click()
  await expect(text(page, kEnded)).toHaveCount(0)
  await button(page, /^Add to Favorite Products/)
    .first()
    .click()
  await sandbox.endFaults()
  await expect(button(page, /^Remove from Favorite Products/)).toBeVisible()
  await expect(page).toHaveURL(kCoats)
})

for (const [who, answer] of [
  ['who does not sign in again', (page: Page) => page.getByLabel('Go Back').last().click()],
  ['the next customer', (page: Page) => signIn(page, 'ben@shop.test')],
] as const) {
  test(`what a message opens while the session has ended stays for ${who}`, async ({
    page,
    server,
    sandbox,
  }) => {
    await page.clock.install()
    await prepareShopper(page, server, { customer: kAna })
    await page.goto('/account')
    await expect(text(page, 'Hi Ana')).toBeVisible()
    server.sandbox.world.customerTokens.clear()
    await page.clock.fastForward(11 * 60_000)
    await sandbox.data({ pushes: [{ id: 'sale', deepLink: 'corvane://shop/pindex/women-coats' }] })
    await tiles(page).first().click()
    await expect(button(page, 'Add to Bag')).toBeVisible()
    await comeBack(page)
    await expect(text(page, kEnded)).toBeVisible()
    await answer(page)
    await expect(text(page, kEnded)).toHaveCount(0)
    await expect(page).toHaveURL('/shop/pindex/women-coats')
    await expect(tiles(page).first()).toBeVisible()
  })
}

test('pages of a member whom nobody could read are not there for the next one', async ({
  page,
  server,
  sandbox,
}) => {
  const question = 'Which black boots go with everything?'
  await prepareShopper(page, server, { customer: kAna })
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await page.goto('/shop')
  await press(page, 'AI Search', question)
  await tab(page, 'ACCOUNT').click()
  await expect(text(page, kFailure)).toBeVisible()
  await sandbox.endFaults()
  await sandbox.data({ pushes: [{ id: 'sign-in', deepLink: 'corvane://account/sign-in' }] })
  await signIn(page, 'ben@shop.test')
  await expect(text(page, 'Hi Ben')).toBeVisible()
  await tab(page, 'SHOP').click()
  await expect(page).toHaveURL('/shop')
  await expect(page.getByText(question)).toHaveCount(0)
})

test('a sheet gives way to the form for a new sign-in, its page stays', async ({ page, server }) => {
  await page.clock.install()
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/shop/pindex/women-dresses')
  await press(page, 'Filter - Price')
  await expect(field(page, 'Min Price')).toBeVisible()
  server.sandbox.world.customerTokens.clear()
  await page.clock.fastForward(11 * 60_000)
  await comeBack(page)
  await signIn(page, 'ana@shop.test')
  await expect(button(page, 'Filter - Price')).toBeInViewport()
  await expect(page).toHaveURL('/shop/pindex/women-dresses')
})

test('a sign-in over another customer whose account cannot be read changes nothing, and says so', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account/sign-in')
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await signIn(page, 'ben@shop.test')
  await expect(text(page, kFailure)).toBeVisible()
  await sandbox.endFaults()
  await page.goto('/account')
  await expect(text(page, 'Hi Ana')).toBeVisible()
})

test('a customer without an e-mail address is a member, and can change the name', async ({
  page,
  server,
  sandbox,
}) => {
  await sandbox.data({ customers: [{ id: 7100, firstName: 'Noa', email: '' }] })
  await prepareShopper(page, server, { customer: 7100 })
  await page.goto('/account')
  await button(page, 'Profile').click()
  await field(page, 'First Name*').fill('Noah')
  await button(page, 'Update').click()
  await expect(text(page, 'Hi Noah')).toBeVisible()
})

test('after a refused sign-in the guest is still invited', async ({ page }) => {
  await page.goto('/account')
  await signInAgain(page, 'ana@shop.test', 'wrong')
  await expect(text(page, 'Incorrect email or password')).toBeVisible()
  await page.goBack()
  await expect(button(page, 'Create Account')).toBeVisible()
})

test('a refused sign-out says so; the next one leaves no token', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await expect(text(page, 'Hi Ana')).toBeVisible()
  await page.evaluate(() => sessionStorage.setItem(`${location.origin}/partner-api/partnerToken`, '{}'))
  const userErrors = [{ message: 'Not now' }]
  await sandbox.fault({ service: 'commerce', operation: 'customerAccessTokenDelete', userErrors, times: 1 })
  await button(page, 'Sign Out').click()
  await expect(text(page, kFailure)).toBeInViewport()
  expect(await tokens(page)).toHaveLength(2)

  await button(page, 'Sign Out').click()
  await expect(button(page, 'Create Account')).toBeInViewport()
  await expect(text(page, kFailure)).toHaveCount(0)
  expect(await tokens(page)).toEqual([])
})

test("the next shopper does not see the former one's recommendations", async ({ page, server, sandbox }) => {
  await sandbox.data({
    recommendations: [
      { id: 'app-frontpage-nosto-1', products: [101] },
      { id: 'app-searchpage-nosto-2', products: [115] },
    ],
  })
  await prepareShopper(page, server, { customer: kAna })
  const pages = { HOME_TAB: 'Open Product - Silk Dress', SHOP_TAB: 'Open Product - Desk Lamp' }
  await page.goto('/')
  for (const [tab, product] of Object.entries(pages)) {
    await page.getByTestId(tab).click()
    await expect(button(page, product).first()).toBeVisible()
  }
  await page.getByTestId('ACCOUNT_TAB').click()
  await sandbox.fault({ service: 'recommendations', hold: true })
  await button(page, 'Sign Out').click()
  await expect(button(page, 'Create Account')).toBeVisible()
  for (const [tab, product] of Object.entries(pages)) {
    await page.getByTestId(tab).click()
    await expect(button(page, product)).toHaveCount(0)
  }
})

test('nothing that a customer has opened is there for the next one', async ({ page, server }) => {
  const question = 'Which black boots go with everything?'
  const roads = {
    HOME: { first: '/', steps: ['Open the summer sale'] },
    BRANDS: { first: '/brands', steps: [/^View A-Z Brands/] },
    SHOP: { first: '/shop', steps: ['AI Search', question] },
    CART: { first: '/bag', steps: ['Checkout'] },
    ACCOUNT: { first: '/account', steps: ['Profile'] },
  }
  const expectFirstPages = async () => {
    for (const [name, { first }] of Object.entries(roads)) {
      await tab(page, name).click()
      await expect(page).toHaveURL(first)
    }
    await expect(page.getByText(question)).toHaveCount(0)
  }
  await prepareShopper(page, server, { customer: kAna, cart: { 10401: 1 } })
  await page.goto('/')
  for (const [name, { steps }] of Object.entries(roads)) {
    await tab(page, name).click()
    await press(page, ...steps)
  }
  await page.getByLabel('Go back').filter({ visible: true }).click()
  await button(page, 'Sign Out').click()
  await signInAgain(page, 'ada@shop.test')
  await expect(text(page, 'Hi Ada')).toBeVisible()
  await expectFirstPages()

  // After the end of a session all waits for its customer, and for nobody else.
  await tab(page, 'SHOP').click()
  await press(page, 'AI Search', question)
  await tab(page, 'ACCOUNT').click()
  await press(page, 'Addresses', 'Add new address', 'State', 'Wyoming', 'Done')
  await enterAddress(page)
  await field(page, 'Phone Number').blur()
  const signInAnew = async (email: string) => {
    server.sandbox.world.customerTokens.clear()
    await button(page, 'Save').click()
    await signIn(page, email)
  }
  // Else the book, which is read again behind the form, would notice the next end before the press does.
  const isBookRead = commerceAnswer(page, 'savedAddresses')
  await signInAnew('ada@shop.test')
  await isBookRead
  await expect(field(page, 'City')).toHaveValue('Cody')
  await signInAnew('ben@shop.test')
  await expect(text(page, 'Hi Ben')).toBeVisible()
  await expect(field(page, 'City')).toHaveCount(0)
  await expectFirstPages()
})

test("the next customer gets their own orders while the former's are still on the way", async ({
  page,
  server,
}) => {
  const late = Promise.withResolvers<void>()
  let isFirst = true
  await page.route('**/graphql.json', async (route) => {
    if (!isFirst || route.request().postDataJSON()?.operationName !== 'customerOrderHistory')
      return route.fallback()
    isFirst = false
    const response = await route.fetch()
    await late.promise
    await route.fulfill({ response })
  })
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await button(page, 'Sign Out').click()
  await signInAgain(page, 'ada@shop.test')
  await expect(page.getByLabel('Open Order Details - 55')).toBeVisible()

  const answered = commerceAnswer(page, 'customerOrderHistory')
  late.resolve()
  await answered
  await button(page, 'Delete Now').click() // a step in which the answer is taken up
  await expect(page.getByLabel(/^Open Order Details/)).toHaveCount(1)
})

test('an account is deleted only when that is confirmed and the service agrees', async ({
  page,
  server,
  sandbox,
}) => {
  const operation = 'DELETE /partner/users/:userId'
  await prepareShopper(page, server, { customer: kAda })
  await sandbox.fault({ service: 'partner', operation, status: 500, times: 1 })
  await page.goto('/account')
  for (const choice of ['Cancel', 'Delete Account']) {
    await button(page, 'Delete Now').click()
    await button(page, choice).click()
  }
  await expect(text(page, kFailure)).toBeInViewport()
  await expect(text(page, 'Hi Ada')).toBeVisible()

  await button(page, 'Delete Now').click()
  await button(page, 'Delete Account').click()
  await expect(button(page, 'Create Account')).toBeVisible()
  expect(await sandbox.requests('partner', operation)).toHaveLength(2)
  await button(page, 'Sign In').click()
  await expect(field(page, 'Email')).toHaveValue('')
})

test('the password changes only with the current one, and the shopper stays signed in', async ({
  page,
  server,
}) => {
  await page.clock.install()
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await button(page, 'Password').click()
  await field(page, 'Current Password').fill('guess')
  await field(page, 'Confirm New Password').fill('abc')
  await field(page, 'New Password').fill('12345678')
  await expect(text(page, 'Passwords must match')).toBeVisible()
  await expect(button(page, 'Update')).toBeDisabled()
  await field(page, 'Confirm New Password').fill('12345678')
  await button(page, 'Update').click()
  await expect(text(page, kFailure)).toBeVisible()

  await field(page, 'Current Password').fill('Passw0rd1')
  await stopClock(page)
  await button(page, 'Update').click()
  await expect(text(page, kUpdated)).toBeVisible()
  await page.clock.runFor(1000)
  await page.getByTestId('CART_TAB').click()
  await page.clock.runFor(3000)
  await page.getByTestId('ACCOUNT_TAB').click()
  await page.clock.runFor(2400)
  await expect(text(page, kUpdated)).toBeInViewport()
  await page.clock.runFor(300)
  await expect(text(page, kUpdated)).toHaveCount(0)

  await page.clock.resume()
  await page.reload()
  await button(page, 'Sign Out').click()
  await signInAgain(page, 'ana@shop.test')
  await expect(text(page, 'Incorrect email or password')).toBeVisible()
  await signIn(page, 'ana@shop.test', '12345678')
  await expect(text(page, 'Hi Ana')).toBeVisible()
})

test('a changed name is kept through a failed save', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await button(page, 'Profile').click()
  await expect(button(page, 'Update')).toBeDisabled()
  await expect(field(page, 'Email')).not.toBeEditable()
  await field(page, 'Last Name').fill("O'Neil")
  await field(page, 'First Name*').fill('Anna')
  await expect(text(page, 'This field cannot contain special characters.')).toBeVisible()
  await expect(button(page, 'Update')).toBeDisabled()

  await field(page, 'Last Name').fill('')
  await sandbox.fault({ service: 'commerce', operation: 'customerUpdate', status: 500, times: 1 })
  await button(page, 'Update').click()
  await expect(text(page, /^Oops/)).toBeVisible()
  await button(page, 'Try Again').click()
  await expect(text(page, 'Hi Anna')).toBeVisible()
})

test('a name that was changed elsewhere outlasts a change of the other one', async ({
  page,
  server,
  sandbox,
}) => {
  await page.clock.install()
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await button(page, 'Profile').click()
  await expect(field(page, 'First Name*')).toHaveValue('Ana')
  await sandbox.data({ customers: [{ id: kAna, firstName: 'Anouk' }] })
  await page.clock.fastForward(11 * 60_000)
  const isRead = commerceAnswer(page, 'customer')
  await comeBack(page)
  await isRead
  await field(page, 'Last Name').fill('Reyes')
  await button(page, 'Update').click()
  await expect(text(page, 'Hi Anouk')).toBeVisible()
  expect(server.sandbox.world.customers.get(kAna)).toMatchObject({ firstName: 'Anouk', lastName: 'Reyes' })
})

test('support is reached by e-mail and by chat', async ({ page, sandbox }) => {
  await page.goto('/account')
  await expect(button(page, 'Help/FAQs')).toBeVisible()
  await button(page, 'Contact Us').click()
  await button(page, 'Email Us').click()
  await expect
    .poll(async () => (await sandbox.records('device')).at(-1)?.args[0])
    .toMatch(/^mailto:.+@.+\?subject=Feedback%20for%20Corvane$/)
  await sandbox.fault({ service: 'sdk', operation: 'supportChat.present', status: 500, times: 1 })
  await button(page, 'Virtual Assistant').click()
  await expect(text(page, kFailure)).toBeVisible()
  await button(page, 'Virtual Assistant').click()
  await expect.poll(async () => (await sandbox.records('supportChat')).at(-1)?.call).toBe('present')
  await expect(text(page, kFailure)).toHaveCount(0)
})

for (const { path, operation, service = 'commerce', empty, held } of [
  {
    path: '/account',
    operation: 'customerOrderHistory',
    empty: 'You haven’t purchased anything yet.',
    held: 'View All',
  },
  {
    path: '/account/orders',
    operation: 'customerOrderHistory',
    empty: 'You haven’t purchased anything yet.',
    held: 'Order # 7100',
  },
  {
    path: '/account/address-book',
    operation: 'savedAddresses',
    empty: 'No address saved',
    held: '+ Add new address',
  },
  {
    path: '/account/notifications',
    service: 'partner',
    operation: 'GET /partner/customers/push-notifications/:userId',
    held: 'Order Updates',
  },
]) {
  test(`${path} does not pass a failed reload off as what it shows`, async ({ page, server, sandbox }) => {
    const id = 7100
    const comeBack = async () => {
      await tab(page, 'HOME').click()
      await tab(page, 'ACCOUNT').click()
    }
    await sandbox.data({ customers: [{ id }] })
    await prepareShopper(page, server, { customer: id })
    await page.goto(path)
    if (empty) {
      await expect(text(page, empty)).toBeVisible()
      await sandbox.fault({ service, operation, status: 500 })
      await comeBack()
      await expect(text(page, kFailure)).toBeVisible()
      await expect(text(page, empty)).toHaveCount(0)
      await sandbox.endFaults()
      await sandbox.data({
        customers: [{ id, addresses: [{ lastName: 'Hart' }] }],
        orders: [{ id, customer: id }],
      })
      await button(page, 'Try Again').click()
    }
    await expect(text(page, held)).toBeVisible()
    await sandbox.fault({ service, operation, status: 500 })
    await comeBack()
    await expect(text(page, kFailure)).toBeVisible()
    await expect(text(page, held)).toBeVisible()
  })
}

test('a new name stays, however old the answer is that comes after it', async ({ page, server, sandbox }) => {
  await page.clock.install()
  await prepareShopper(page, server, { customer: kAna })
  await page.goto('/account')
  await button(page, 'Profile').click()
  await expect(field(page, 'First Name*')).toHaveValue('Ana')
  const late = Promise.withResolvers<void>()
  await page.route('**/graphql.json', async (route) => {
    if (route.request().postDataJSON()?.operationName !== 'customer') return route.fallback()
    const response = await route.fetch()
    await late.promise
    await route.fulfill({ response })
  })
  const isAsked = page.waitForRequest((request) => request.postData()?.includes('"customer"') ?? false)
  await page.clock.fastForward(11 * 60_000)
  await comeBack(page)
  await isAsked
  await field(page, 'First Name*').fill('Anna')
  await button(page, 'Update').click()
  await expect(text(page, 'Hi Anna')).toBeVisible()
  const readAgain = sandbox.forgetRequests().then(() => commerceAnswer(page, 'customer'))
  late.resolve()
  await readAgain
  await expect(text(page, 'Hi Anna')).toBeVisible()
})
