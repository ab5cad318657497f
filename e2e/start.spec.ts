import { expect, test } from './fixtures.ts'
import { comeBack, runClockUntil, stopClock, trackedPages } from './shopper.ts'

const kTabs = ['HOME_TAB', 'BRANDS_TAB', 'SHOP_TAB', 'CART_TAB', 'ACCOUNT_TAB']

test('a slow start shows the word at once, then Home with its tabs, and asks nothing twice', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ service: 'cms', operation: 'AppConfig', hold: true })
  await page.clock.install()
  await stopClock(page)
  await page.goto('/')
  await expect(page.locator('#start')).toBeInViewport()
  await expect.poll(() => sandbox.requests('cms', 'AppConfig')).toHaveLength(1)
  await page.clock.runFor(2000)
  await expect(page.locator('#root')).toHaveText('')
  await page.clock.resume()
  await sandbox.endFaults()
  await expect(page.getByTestId('HOME_TAB')).toBeVisible()
  await expect(page.locator('#start')).toBeHidden()
  const ids = await page.getByTestId(/_TAB$/).evaluateAll((tabs) => tabs.map((tab) => tab.dataset.testid))
  expect(ids).toEqual(kTabs)

  expect(await sandbox.requests('commerce')).toEqual([])
  await expect.poll(() => sandbox.requests('recommendations', 'createSession')).toHaveLength(1)
  await expect.poll(() => trackedPages(sandbox)).toEqual(['home'])
})

test('an app that is too old offers only the way to the store', async ({ page, sandbox }) => {
  await sandbox.data({
    cms: [{ id: 'appConfig', minSupportedVersion: '99.0.0' }],
    appStore: [{ id: 'android', needsUpdate: true }],
  })
  await page.goto('/')
  const alert = page.getByRole('alertdialog', { name: 'Update Required' })
  await alert.getByRole('button', { name: 'Update' }).click()
  await expect(alert).toBeVisible()
  await expect(page.getByTestId('HOME_TAB')).toHaveCount(0)
  await expect
    .poll(() => sandbox.records('device'))
    .toContainEqual(expect.objectContaining({ call: 'openAddress' }))
})

test('an old app opens while the store has nothing newer', async ({ page, sandbox }) => {
  await sandbox.data({ cms: [{ id: 'appConfig', minSupportedVersion: '99.0.0' }] })
  await page.goto('/')
  await expect(page.getByTestId('HOME_TAB')).toBeVisible()
})

test('a link opens its product above Home, without the tab bar', async ({ page, sandbox }) => {
  await page.goto(`/?link=${encodeURIComponent('corvane://product/101?ref=push')}`)
  await expect(page).toHaveURL('/product/101')
  await expect(page.getByTestId('HOME_TAB')).toBeHidden()
  await expect
    .poll(() => sandbox.records('analytics'))
    .toContainEqual(
      expect.objectContaining({ args: ['product', expect.objectContaining({ productId: '101' })] }),
    )
  await page.getByRole('button', { name: 'Go Back' }).click()
  await expect(page).toHaveURL('/')
  await expect(page.getByTestId('HOME_TAB')).toBeVisible()
})

test('links to nowhere say so', async ({ page }) => {
  await page.goto(`/?link=${encodeURIComponent('corvane://no/such/page')}`)
  await expect(page.getByText("Sorry, we couldn't find the page you were looking for.")).toBeVisible()
})

test('a pressed message opens what it names, if that is in the app', async ({ page, sandbox }) => {
  await page.goto('/')
  await expect(page.getByTestId('HOME_TAB')).toBeVisible()
  await sandbox.data({ pushes: [{ id: 'news', deepLink: 'https://news.test/today' }] })
  await sandbox.data({ pushes: [{ id: 'sale', deepLink: 'corvane://product/102' }] })
  await expect(page).toHaveURL('/product/102')
  await expect(page.getByRole('button', { name: 'Add to Bag' }).first()).toBeVisible()
  await page.getByRole('button', { name: 'Go Back' }).click()
  await expect(page).toHaveURL('/')
  await expect(page.getByText('Not Found')).toHaveCount(0)
})

test('a pressed message leaves no sheet of another page over its own', async ({ page, sandbox }) => {
  const sheet = page.locator('[aria-modal]')
  await page.goto('/product/101')
  await page.getByText('Size: S').click()
  await expect(sheet).toBeVisible()
  await sandbox.data({ pushes: [{ id: 'sale', deepLink: 'corvane://product/104' }] })
  await expect(page).toHaveURL('/product/104')
  await expect(sheet).toHaveCount(0)
  await page.goBack()
  await page.getByText('Size: S').click()
  await expect(sheet).toBeVisible()
})

test('services that do not answer hold up the start for 3 seconds; a version too old is told of later', async ({
  page,
  sandbox,
}) => {
  await sandbox.data({
    cms: [{ id: 'appConfig', minSupportedVersion: '99.0.0' }],
    appStore: [{ id: 'android', needsUpdate: true }],
  })
  await sandbox.fault({ service: 'partner', hold: true })
  await sandbox.fault({ service: 'cms', operation: 'AppConfig', hold: true })
  await page.clock.install()
  await stopClock(page)
  await page.goto('/')
  await expect.poll(() => sandbox.requests('cms', 'AppConfig')).toHaveLength(1)
  await page.clock.runFor(2900)
  await expect(page.locator('#root')).toHaveText('')
  await runClockUntil(page, () => page.getByTestId('HOME_TAB').isVisible(), 100)

  await sandbox.endFaults()
  await page.clock.resume()
  await expect(page.getByRole('alertdialog', { name: 'Update Required' })).toBeVisible()
  await expect(page.getByTestId('HOME_TAB')).toHaveCount(0)
})

test('a page that asks for missing settings again does not end the app', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'cms', operation: 'AppConfig', status: 500 })
  await page.goto('/external?uri=%2Fpages%2Fabout')
  await expect(page.locator('iframe')).toBeVisible()
  await page.locator('iframe').evaluate((frame) => frame.setAttribute('data-seen', 'true'))
  await sandbox.forgetRequests()
  const countRequests = async () => (await sandbox.requests('cms', 'AppConfig')).length
  // Three tries may belong to the start; a fourth is the page's own.
  await expect.poll(() => comeBack(page).then(countRequests)).toBeGreaterThan(3)
  await expect(page.locator('iframe[data-seen]')).toBeVisible()
})

test('without its fonts the app opens in another face', async ({ page }) => {
  await page.route('**/*.woff2*', (route) => route.abort())
  const failure = page.waitForEvent('requestfailed', (request) => request.url().includes('.woff2'))
  await page.goto('/')
  await failure
  await expect(page.getByTestId('HOME_TAB')).toBeVisible()
})

test('the app starts with every service around the shop down', async ({ page, sandbox }) => {
  for (const service of ['partner', 'recommendations', 'favorites', 'cms']) {
    await sandbox.fault({ service, status: 500 })
  }
  await page.goto('/')
  await expect(page.getByTestId('HOME_TAB')).toBeVisible()
})

test('Home stands without the code of the other screens, which is fetched again after a failure', async ({
  page,
}) => {
  await page.route('**/routeTable-*.js', (route) => route.abort())
  const failure = page.waitForEvent('requestfailed', (request) => request.url().includes('routeTable'))
  await page.goto('/')
  await expect(page.getByText('Hi there!')).toBeVisible()
  await failure
  await page.getByTestId('CART_TAB').click()
  const retry = page.getByRole('button', { name: 'Try Again' })
  await expect(retry).toBeVisible()
  await page.unroute('**/routeTable-*.js')
  await retry.click()
  await expect(page.getByText('Your bag is empty!')).toBeVisible()
})

test('a modal whose code did not come can be left, and its opener hears of it', async ({ page }) => {
  await page.route('**/routeTable-*.js', (route) => route.abort())
  // Its page goes when a guest does not sign in.
  await page.goto('/shop/pindex/private-curated-sale')
  await expect(page.getByRole('button', { name: 'Try Again' })).toBeVisible()
  await page.getByRole('button', { name: 'Go Back' }).click()
  await expect(page).toHaveURL('/shop')
})
