import type { Page } from '@playwright/test'
import { signIn } from './accountPages.ts'
import { comeBackLate, expect, kAda, kIris, kNoor, kTheo, logInWithPayPal, test } from './ambassador.ts'
import { button, kFailure, press, text } from './find.ts'
import { comeBack } from './shopper.ts'

const service = 'ambassador'
const kTermsMistake = 'You must agree to the terms to continue'
const links = (page: Page) => page.getByLabel('Username or URL')

async function addAccount(page: Page, channel: string, link: string) {
  await button(page, 'Select Channel').first().click()
  await button(page, channel).click()
  await links(page).last().fill(link)
}

test('Ada joins, after the form and then the service have objected', async ({
  page,
  sandbox,
  openProgram,
}) => {
  await openProgram(kAda)
  await button(page, 'Join Now').click()
  for (const message of ['Channel is required', 'Username or URL is required', kTermsMistake]) {
    await expect(text(page, message)).toBeVisible()
  }
  expect(await sandbox.requests(service, 'POST /accounts/:id')).toEqual([])

  await addAccount(page, 'Instagram', 'ada lovelace')
  await page.getByRole('checkbox').click()
  await expect(text(page, kTermsMistake)).toHaveCount(0)
  await button(page, '+ Add Another').click()
  await button(page, 'Join Now').click()
  const refusal = text(page, 'Enter a valid social URL or handle e.g. instagram.com/handle or handle')
  await expect(refusal).toBeVisible()
  expect((await refusal.boundingBox())!.y).toBeLessThan((await links(page).last().boundingBox())!.y)

  await links(page).first().fill('ada')
  await expect(refusal).toHaveCount(0)
  await sandbox.forgetRequests()
  await button(page, 'Join Now').evaluate((element: HTMLElement) => [element.click(), element.click()])
  await expect(text(page, 'Welcome, Ada')).toBeInViewport()
  expect((await sandbox.requests(service, 'POST /accounts/:id')).map(({ body }) => body)).toEqual([
    { ambassadorId: '7001', socialLinks: [{ channel: 'instagram', link: 'ada' }] },
  ])
})

test('a guest is asked to sign in, and then sees what is theirs', async ({ page, sandbox }) => {
  await page.goto('/account/influencer')
  await expect(page.getByText('Join Now!')).toBeAttached()
  expect(await sandbox.requests(service)).toEqual([])
  await page.getByLabel('Email', { exact: true }).fill('iris@shop.test')
  await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
  await button(page, 'Sign In').click()
  await expect(text(page, 'Welcome, Iris')).toBeVisible()
})

test('Noor reaches nothing until she has accepted the terms', async ({ page, sandbox, openProgram }) => {
  await openProgram(kNoor)
  await button(page, 'Done').click()
  await expect(text(page, kTermsMistake)).toBeVisible()
  await expect(button(page, 'Create My Link')).toHaveCount(0)
  const covered = page.getByLabel('Paste Link Here')
  await covered.focus()
  await expect(covered).not.toBeFocused()

  await page.getByRole('link', { name: 'Terms of Use.' }).click()
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Influencer Program Terms')
  await button(page, 'Close').click()
  await expect(page.getByRole('checkbox')).not.toBeChecked()

  await sandbox.fault({ service, operation: 'PUT /accounts/:id/terms', status: 500, times: 1 })
  await page.getByText('I have read and accept').click({ position: { x: 10, y: 10 } })
  await button(page, 'Done').click()
  await expect(text(page, 'An error occurred while accepting terms, please try again')).toBeVisible()
  await sandbox.forgetRequests()
  await button(page, 'Done').click()
  await expect(text(page, 'IMPORTANT PROGRAM UPDATE')).toHaveCount(0)
  await expect(text(page, '$12.50').first()).toBeInViewport()
  await expect(button(page, 'Create My Link')).toBeVisible()
  expect(await sandbox.requests(service, 'PUT /accounts/:id/terms')).toHaveLength(1)
})

for (const { shown, ...fault } of [
  { service: 'partner', operation: 'POST /auth/tokens/jwt/shopify', status: 500, shown: 'Welcome, Theo' },
  { service, operation: 'GET /accounts/:id', status: 500, shown: 'Welcome, Theo' },
  { service, operation: 'GET /commissions/:id/balances', body: {}, shown: 'Minimum amount: $25' },
  { service, operation: 'GET /accounts/:id/withdrawals', status: 500, shown: 'Withdrawal Method' },
  {
    service,
    operation: 'GET /commissions/:id',
    body: { earnedMtd: '1,234.50', paidAllTime: 1, pending: 1 },
    shown: 'This Month',
  },
]) {
  test(`a failed ${fault.operation} can be tried again, and never invites a member to join`, async ({
    page,
    sandbox,
    openProgram,
  }) => {
    await page.addInitScript(() =>
      new MutationObserver(() => {
        if (document.body?.textContent?.includes('Join Now!')) sessionStorage.setItem('wasInvited', 'true')
      }).observe(document, { childList: true, subtree: true }),
    )
    await sandbox.fault({ ...fault, times: 1 })
    await openProgram(kTheo)
    await expect(text(page, kFailure)).toBeVisible()
    await expect(text(page, shown)).toHaveCount(0)
    await button(page, 'Try Again').click()
    await expect(text(page, shown)).toBeVisible()
    expect(await page.evaluate(() => sessionStorage.getItem('wasInvited'))).toBeNull()
  })
}

/** The service does what it is asked, and the app never hears of it. */
function loseAnswer(page: Page, operation: string) {
  const [method, path = ''] = operation.split(' ')
  return page.route(`**/ambassador${path.replace(/:\w+/g, '*')}`, async (route) => {
    if (route.request().method() !== method) return route.fallback()
    await route.fetch()
    return route.abort()
  })
}

async function acceptTerms(page: Page, next: string) {
  await page.getByRole('checkbox').click()
  await button(page, next).click()
}

for (const { operation, customer, act, former, meanwhile = 'Influencer Program', shown } of [
  {
    operation: 'POST /accounts/:id',
    customer: kAda,
    async act(page: Page) {
      await addAccount(page, 'Instagram', 'ada')
      await acceptTerms(page, 'Join Now')
    },
    former: 'Join Now!',
    shown: 'Welcome, Ada',
  },
  {
    operation: 'PUT /accounts/:id/terms',
    customer: kNoor,
    act: (page: Page) => acceptTerms(page, 'Done'),
    former: 'IMPORTANT PROGRAM UPDATE',
    shown: '$12.50',
  },
  {
    operation: 'PUT /accounts/:id/socials/:channel',
    customer: kIris,
    async act(page: Page) {
      await button(page, 'Edit').click()
      await links(page).fill('iris.two')
      await button(page, 'Save').click()
    },
    former: 'iris.styles',
    shown: 'iris.two',
  },
  {
    operation: 'PUT /accounts/:id/withdrawals/paypal/authorization',
    customer: kIris,
    act: (page: Page) => logInWithPayPal(page, 'Agree'),
    former: 'You need to add your Paypal account',
    meanwhile: /^Next payment date/,
    shown: 'PayPal iris@shop.test',
  },
  {
    operation: 'DELETE /accounts/:id/withdrawals/paypal',
    customer: kTheo,
    async act(page: Page) {
      await text(page, 'Remove').click()
      await button(page, 'Yes, Remove').click()
    },
    former: 'theo@shop.test',
    meanwhile: /^Next payment date/,
    shown: '+ PayPal',
  },
]) {
  test(`${operation} counts for who leaves the page and opens it again meanwhile`, async ({
    page,
    sandbox,
    openProgram,
  }) => {
    await openProgram(customer)
    await expect(page.getByText(former).first()).toBeVisible()
    await sandbox.fault({ service, operation, hold: true, times: 1 })
    await act(page)
    await expect.poll(() => sandbox.requests(service, operation)).toHaveLength(1)
    await page.getByRole('link', { name: 'Go back' }).click()
    await expect(page.getByText(former)).toHaveCount(0)
    await page.evaluate((words) => {
      new MutationObserver(() => {
        if (document.body.textContent.includes(words)) document.body.dataset.former = 'seen'
      }).observe(document, { childList: true, subtree: true })
    }, former)
    await button(page, 'Influencer Program').click()
    await expect(page.getByText(meanwhile).last()).toBeVisible()
    await sandbox.endFaults()
    await expect(text(page, shown).first()).toBeVisible()
    await expect(page.locator('[data-former]')).toHaveCount(0)
  })

  test(`${operation} has succeeded although its answer is lost`, async ({ page, openProgram }) => {
    await loseAnswer(page, operation)
    await openProgram(customer)
    await act(page)
    await expect(text(page, shown).first()).toBeVisible()
    await expect(page.getByText(/went wrong|An error occurred/)).toHaveCount(0)
  })
}

test('what became of a removal shows as soon as the service can be asked again', async ({
  page,
  sandbox,
  openProgram,
}) => {
  await loseAnswer(page, 'DELETE /accounts/:id/withdrawals/paypal')
  await openProgram(kTheo)
  await text(page, 'Remove').click()
  await sandbox.fault({ service, operation: 'GET /accounts/:id/withdrawals', status: 503 })
  await button(page, 'Yes, Remove').click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(text(page, 'PayPal theo@shop.test')).toBeVisible()
  await sandbox.endFaults()
  await comeBack(page)
  await expect(button(page, '+ PayPal')).toBeVisible()
  await expect(text(page, kFailure)).toHaveCount(0)
})

test('an application that is half typed outlasts missed renewals', async ({ page, sandbox, openProgram }) => {
  await page.clock.install()
  await openProgram(kAda)
  await addAccount(page, 'Instagram', 'ada')
  await comeBackLate(page, sandbox, 'GET /accounts/:id')
  await expect(links(page)).toBeInViewport()
  await sandbox.endFaults()
  await acceptTerms(page, 'Join Now')
  await expect(text(page, 'Welcome, Ada')).toBeVisible()
})

test('what a member types, and the place on the page, outlast missed renewals and the storefront’s site', async ({
  page,
  sandbox,
  openProgram,
}) => {
  await page.clock.install()
  await openProgram(kTheo)
  const link = page.getByLabel('Paste Link Here')
  await link.fill('http://half')
  await expect(text(page, 'This Month')).toBeVisible()
  const storefront = button(page, 'Manage Store')
  await storefront.scrollIntoViewIfNeeded()
  await comeBackLate(page, sandbox, 'GET /accounts/:id')
  await expect(storefront).toBeInViewport()
  await sandbox.data({ customers: [{ id: kTheo, ambassador: { balance: 99, paypal: 'theo@new.test' } }] })
  await sandbox.endFaults()
  await expect(text(page, 'PayPal theo@new.test')).toBeVisible()
  await expect(text(page, '$99.00')).toHaveCount(2)
  await expect(text(page, kFailure)).toHaveCount(0)
  await expect(storefront).toBeInViewport()

  await storefront.click()
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Hi Theo')
  await sandbox.data({ customers: [{ id: kTheo, ambassador: { storefront: false } }] })
  await page.goBack()
  await expect(button(page, 'Create My Store')).toBeVisible()
  await expect(link).toHaveValue('http://half')
})

test('what a member types, and the storefront’s site, wait for them while the session ends', async ({
  page,
  server,
  openProgram,
}) => {
  await page.clock.install()
  await openProgram(kTheo)
  await page.getByLabel('Paste Link Here').fill('http://half')
  await button(page, 'Manage Store').click()
  const site = page.frameLocator('iframe')
  await site.getByRole('link', { name: 'Links' }).click()
  await expect(site.getByRole('heading')).toHaveText('Links')
  server.sandbox.world.customerTokens.clear()
  await page.clock.fastForward(11 * 60_000)
  await comeBack(page)
  await expect(page.getByText(/session has ended/)).toBeVisible()
  await signIn(page, 'theo@shop.test')
  await expect(page.getByText(/session has ended/)).toHaveCount(0)
  await expect(site.getByRole('heading')).toHaveText('Links')
  await press(page, 'Go Back', 'Go Back')
  await expect(page.getByLabel('Paste Link Here')).toHaveValue('http://half')
})

test('a token may end while the program is open', async ({ page, server, openProgram }) => {
  await openProgram(kIris)
  await expect(text(page, 'iris.styles')).toBeVisible()
  server.sandbox.world.partnerTokens.clear()
  await button(page, 'Edit').click()
  await links(page).fill('iris.two')
  await button(page, 'Save').click()
  await expect(text(page, 'iris.two')).toBeVisible()
})

test('Iris makes a short link, which leads to its target, and copies it', async ({
  page,
  context,
  server,
  sandbox,
  openProgram,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await openProgram(kIris)
  const create = async (link: string) => {
    await page.getByLabel('Paste Link Here').fill(link)
    await button(page, 'Create My Link').click()
  }
  const target = `${server.sandbox.site('shop')}/pages/faq`
  await create('')
  await create('https://example.com')
  await expect(page.getByText('Please enter a valid')).toBeVisible()
  await sandbox.fault({ service, operation: 'POST /accounts/:id/links', status: 500, times: 1 })
  await create(target)
  await expect(page.getByText('An error ocurred while generating your link')).toBeVisible()
  await create(target)
  await expect(text(page, 'Your new link was generated')).toBeVisible()
  expect(await sandbox.requests(service, 'POST /accounts/:id/links')).toHaveLength(3)

  await button(page, 'COPY').last().click()
  const copied = () => page.evaluate(() => navigator.clipboard.readText())
  await expect.poll(copied).toContain('links.localhost')
  await page.goto(await copied())
  await expect(page).toHaveURL(target)
})

test('Iris edits an account and adds another', async ({ page, sandbox, openProgram }) => {
  await openProgram(kIris)
  await expect(text(page, 'iris.styles')).toBeVisible()
  await expect(button(page, 'Delete')).toHaveCount(0)
  await button(page, 'Edit').click()
  await expect(button(page, 'Save')).toBeDisabled()
  await links(page).fill('iris two')
  await button(page, 'Save').click()
  await expect(page.getByText('instagram.com/handle or handle')).toBeVisible()
  await links(page).fill('iris.two')
  await expect(page.getByText('instagram.com/handle or handle')).toHaveCount(0)
  await button(page, 'Save').click()
  await expect(text(page, 'iris.two')).toBeVisible()

  await button(page, '+ Add Another').click()
  await addAccount(page, 'Tiktok', '@iris')
  await button(page, '+ Add Another').click()
  await addAccount(page, 'Youtube', '@later')
  // Its form goes before the list was read again.
  await sandbox.fault({ service, operation: 'GET /accounts/:id', hold: true })
  await button(page, 'Save').first().click()
  await expect(text(page, '@iris')).toBeVisible()
  await expect(links(page)).toHaveCount(1)
  await expect(links(page)).toHaveValue('@later')
  await sandbox.endFaults()
  await expect(button(page, 'Delete')).toHaveCount(2)
})

test('a failed deletion shows at its row, and the last account cannot be deleted', async ({
  page,
  sandbox,
  openProgram,
}) => {
  const operation = 'DELETE /accounts/:id/socials/:channel'
  const socialLinks = ['tiktok', 'youtube', 'twitter'].map((channel) => ({ channel, link: `@${channel}` }))
  await sandbox.data({ customers: [{ id: kIris, ambassador: { socialLinks } }] })
  await openProgram(kIris)
  const pressAll = () =>
    button(page, 'Delete').evaluateAll((all: HTMLElement[]) => all.map((element) => element.click()))

  // One that succeeded holds, although the list cannot be read again.
  await expect(button(page, 'Delete')).toHaveCount(3)
  await sandbox.fault({ service, operation: 'GET /accounts/:id', status: 500 })
  await pressAll()
  await expect(button(page, 'Delete')).toHaveCount(2)
  await sandbox.endFaults()

  await sandbox.fault({ service, operation, status: 500, times: 1 })
  await button(page, 'Delete').first().click()
  await expect(text(page, kFailure)).toBeVisible()
  await pressAll()
  await expect(button(page, 'Edit')).toHaveCount(1)
  await expect(button(page, 'Delete')).toHaveCount(0)
  expect(await sandbox.requests(service, operation)).toHaveLength(3)
})

test('the storefront’s site signs Theo in by a form, and all that it may change is read again after it', async ({
  page,
  server,
  sandbox,
  openProgram,
}) => {
  const token = `h.${btoa('{"exp":9999999999}')}.a+b&sitekey=c`
  server.sandbox.world.partnerTokens.set(token, kTheo)
  await sandbox.fault({
    service: 'partner',
    operation: 'POST /auth/tokens/jwt/shopify',
    body: { shopifyJwt: token },
  })
  await openProgram(kTheo)
  await button(page, 'Manage Store').click()
  const site = page.frameLocator('iframe')
  await expect(site.getByRole('heading')).toHaveText('Hi Theo')
  await site.getByRole('link', { name: 'Links' }).click()
  await expect(site.getByRole('heading')).toHaveText('Links')
  await expect(page).not.toHaveURL(/\?/)
  await button(page, 'Go Back').click()
  await expect(site.getByRole('heading')).toHaveText('Hi Theo')

  const commissions = [{ orderId: '1', orderDate: '2025-03-01', commission: 7.77, pending: true }]
  await sandbox.data({ customers: [{ id: kTheo, ambassador: { storefront: false, commissions } }] })
  await button(page, 'Go Back').click()
  await expect(button(page, 'Create My Store')).toBeVisible()
  await expect(text(page, '$7.77')).toBeVisible()
  const told = JSON.stringify(await sandbox.records('analytics'))
  expect(told).toContain(`${server.sandbox.site('ambassador')}/links`)
  expect(told).not.toContain(token.split('.')[1])
})
