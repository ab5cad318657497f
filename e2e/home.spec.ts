import type { Page } from '@playwright/test'
import type { sandboxControl } from '../test/control.ts'
import { heading, kFailure, subtab, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper, trackedPages } from './shopper.ts'

type Sandbox = ReturnType<typeof sandboxControl>

const kNudge = 'Introducing a new feed to inspire you to discover even more styles & brands!'
const kForYouSlot = 'app-frontpage-nosto-1'
const kMaya = 7004

const forYou = (page: Page) => page.getByLabel('For You Nosto Carousel')
const tiles = (page: Page) => page.getByRole('button').filter({ hasText: /\$\d/ })
/** A second press on the tab of a list that stands at its top refreshes it. */
const pressHomeTab = (page: Page) => page.getByTestId('HOME_TAB').click()

const visits = async (sandbox: Sandbox) =>
  (await sandbox.requests('recommendations', 'visitFrontPage'))
    .map(({ body }) => body.variables)
    .filter(({ target }) => target === 'corvane://')
const feedRequests = (sandbox: Sandbox) => sandbox.requests('partner', 'GET /Discover')
const feedPages = async (sandbox: Sandbox) =>
  (await feedRequests(sandbox)).map(({ query }) => Number(query.page))

async function openDiscover(page: Page) {
  await page.goto('/')
  await subtab(page, 'Discover').click()
}

async function scrollDown(page: Page, way = 1500) {
  await page.mouse.move(200, 500)
  await page.mouse.wheel(0, way)
}

/** Scrolls on until the feed was asked for so many pages. */
const scrollToRequest = (page: Page, sandbox: Sandbox, count: number) =>
  expect
    .poll(() => scrollDown(page).then(async () => (await feedPages(sandbox)).length), {
      intervals: [100],
      timeout: 40_000,
    })
    .toBeGreaterThanOrEqual(count)

test.describe('For You', () => {
  test('a new guest finds all sections, and nothing is asked for twice', async ({ page, sandbox }) => {
    await page.goto('/')
    for (const words of ['Hi there!', kNudge, 'Sign in to get all the perks!']) {
      await expect(text(page, words)).toBeInViewport()
    }
    await expect(page.getByText('Join and start earning points')).toBeAttached()
    await expect(page.getByRole('heading')).toHaveText([
      'For You',
      'Trending Now',
      'Categories',
      'Collections',
      'Just In',
    ])
    await expect.poll(() => feedPages(sandbox)).toEqual([1])
    await expect(page.getByText('Tap to see more details')).toHaveCount(0)

    const requests = await Promise.all(
      ['cms', 'partner', 'recommendations'].map((name) => sandbox.requests(name)),
    )
    const asked = requests
      .flat()
      .map(({ operation, query, body }) => JSON.stringify([operation, query, body]))
    expect(asked).toEqual([...new Set(asked)])
    expect(await visits(sandbox)).toHaveLength(1)

    await page.getByRole('button', { name: 'Open the summer sale' }).first().click()
    await expect(page).toHaveURL('/landing/summer')
  })

  for (const [way, leave] of [
    ['a press on Discover', (page: Page) => subtab(page, 'Discover').click()],
    ['leaving Home', (page: Page) => page.getByTestId('CART_TAB').click()],
  ] as const) {
    test(`${way} ends the nudge for good`, async ({ page }) => {
      await page.goto('/')
      await expect(text(page, kNudge)).toBeVisible()
      await leave(page)
      await expect(page.getByText(kNudge)).toHaveCount(0)
      await page.goto('/')
      await expect(text(page, 'Hi there!')).toBeVisible()
      await expect(page.getByText(kNudge)).toHaveCount(0)
    })
  }

  test('a member is welcomed back until the day is over', async ({ page, server }) => {
    await prepareShopper(page, server, { customer: kMaya })
    await page.goto('/')
    await expect(text(page, 'Hi Maya!')).toBeVisible()
    await page.reload()
    await expect(text(page, 'You have 0 points')).toBeVisible()
    await expect(page.getByText('Watch and Shop')).toBeAttached()
    await expect(text(page, 'Welcome back, Maya!')).toBeVisible()
    await expect(page.getByText('Join and start earning points')).toHaveCount(0)
    // Only two of her four favorites can be bought.
    await expect(heading(page, 'Your Favorites')).toHaveCount(0)

    await page.clock.setFixedTime(Date.now() + 25 * 3600_000)
    await page.reload()
    await expect(text(page, 'Hi Maya!')).toBeVisible()
  })

  test('a member sees the best reward, and favorites that can be bought', async ({
    page,
    server,
    sandbox,
  }) => {
    await sandbox.data({ customers: [{ id: 7003, favorites: { products: [108, 190, 101, 102, 103, 104] } }] })
    await prepareShopper(page, server, { customer: 7003 })
    await page.goto('/')
    await expect(page.getByLabel('Favorite Products Carousel')).toContainText('Wool Coat')
    await expect(page.getByLabel('Favorite Products Carousel')).not.toContainText('Leather Boots')
    await page.getByText('reward available!').filter({ visible: true }).click()
    await expect(page).toHaveURL('/account/rewards')
  })

  test('an announcement may open the sign-up to text messages, and a blank one is left out', async ({
    page,
    sandbox,
  }) => {
    const announce = (title: string) =>
      sandbox.data({
        cms: [
          { id: 'homeScreen', announcementBar: [{ title, link: 'attentive', accessibilityLabel: 'News' }] },
        ],
      })
    await announce('Get texts')
    await page.goto('/')
    await page.getByRole('button', { name: 'News', exact: true }).click()
    await expect.poll(async () => JSON.stringify(await sandbox.records('sms'))).toContain('triggerCreative')

    await announce('   ')
    await page.reload()
    await expect(page.getByLabel('Promo Card Carousel')).toBeVisible()
    await expect(page.getByRole('button', { name: 'News', exact: true })).toHaveCount(0)
  })

  test('a refresh tells of the cart, a return does not, and the newest visit wins', async ({
    page,
    server,
    sandbox,
  }) => {
    const recommend = (id: number) =>
      sandbox.data({ recommendations: [{ id: kForYouSlot, products: [id, 110] }] })
    await recommend(101)
    await prepareShopper(page, server, { cart: { 10401: 1 } })
    await page.goto('/')
    await expect(forYou(page)).toContainText('Silk Dress')
    await expect(page.getByTestId('CART_TAB')).toContainText('1')

    const held = Promise.withResolvers<void>()
    const answered = Promise.withResolvers<void>()
    await page.route(
      '**/recommendations/**',
      async (route) => {
        const response = await route.fetch()
        await held.promise
        await route.fulfill({ response })
        answered.resolve()
      },
      { times: 1 },
    )
    await pressHomeTab(page)
    await expect.poll(() => visits(sandbox)).toHaveLength(2)
    await expect.poll(() => sandbox.requests('cms', 'HomeScreen')).toHaveLength(2)

    await recommend(115)
    await page.getByTestId('ACCOUNT_TAB').click()
    await pressHomeTab(page)
    await expect(forYou(page)).toContainText('Desk Lamp')
    held.resolve()
    await answered.promise
    await subtab(page, 'Discover').click()
    await subtab(page, 'Home').click()
    await expect(forYou(page)).toContainText('Desk Lamp')
    expect((await visits(sandbox)).slice(1).map(({ cart }) => cart?.items.length)).toEqual([1, undefined])
  })

  test('tabs of recommendations follow the answer, and keep the choice until a refresh', async ({
    page,
    sandbox,
  }) => {
    await sandbox.data({
      flags: [{ id: 'enable-product-rec-tabs', value: true }],
      recommendations: [
        { id: 'app-frontpage-nosto-5', title: 'Lamps', products: [115, 116], position: -2 },
        { id: kForYouSlot, title: 'Yours', products: [101, 102], position: -1 },
        { id: 'app-frontpage-nosto-4', products: [] },
        { id: 'app-frontpage-nosto-6', products: [] },
        { id: 'app-frontpage-nosto-7', title: 'Too few', products: [103, 104] },
      ],
    })
    await page.goto('/')
    await expect(heading(page, 'Start Shopping')).toBeVisible()
    await expect(page.getByRole('tab', { name: 'Open Tab' })).toHaveText([
      'Home',
      'Discover',
      'Lamps',
      'Yours',
    ])
    await expect(forYou(page)).toHaveCount(0)
    await subtab(page, 'Yours').click()
    await expect(text(page, 'Silk Dress')).toBeVisible()

    await page.getByTestId('ACCOUNT_TAB').click()
    await pressHomeTab(page)
    await expect(subtab(page, 'Yours')).toHaveAttribute('aria-selected', 'true')
    expect(await visits(sandbox)).toHaveLength(1)
    await pressHomeTab(page)
    await expect(subtab(page, 'Lamps')).toHaveAttribute('aria-selected', 'true')
  })

  test('nothing jumps when the services are late', async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { customer: 7003 })
    await sandbox.fault({ service: 'cms', operation: 'HomeScreen', delay: 2000 })
    await sandbox.fault({ service: 'recommendations', delay: 1200 })
    await sandbox.fault({ service: 'partner', delay: 1500 })
    await page.goto('/')
    await expect(page.getByLabel('Promo Card Carousel')).toBeVisible()
    await expect(forYou(page)).toBeVisible()
    await expect(page.getByText('reward available!').filter({ visible: true })).toBeVisible()
    const shift = await page.evaluate(() => {
      const observer = new PerformanceObserver(() => undefined)
      observer.observe({ type: 'layout-shift', buffered: true })
      return observer.takeRecords().reduce((sum, entry) => sum + entry.toJSON().value, 0)
    })
    expect(shift).toBeLessThan(0.02)
  })

  for (const { service, headings } of [
    { service: 'cms', headings: ['For You', 'Trending Now', 'Just In'] },
    { service: 'recommendations', headings: ['Categories', 'Collections'] },
  ]) {
    test(`without the ${service} service Home shows what it has`, async ({ page, sandbox }) => {
      await sandbox.fault({ service, status: 500 })
      await page.goto('/')
      await expect(page.getByText('Join and start earning points')).toBeAttached()
      await expect(page.getByRole('heading')).toHaveText(headings)
      await expect(text(page, kFailure)).toHaveCount(0)
    })
  }
})

test.describe('Discover', () => {
  test('a tile opens the quick view, and each way out has its effect', async ({ page, server, sandbox }) => {
    // The only product of a favorite brand leads the feed.
    await sandbox.data({
      products: [{ id: 900, brand: 'Solo' }],
      customers: [{ id: 7001, favorites: { brands: ['Solo'] } }],
    })
    await prepareShopper(page, server, { customer: 7001 })
    await openDiscover(page)
    await expect(text(page, 'Tap to see more details')).toBeVisible()
    expect((await feedRequests(sandbox)).map(({ query }) => query)).toMatchObject([
      { page: '1', pagesize: '75' },
    ])
    await expect.poll(() => trackedPages(sandbox)).toEqual(['home', 'discover'])

    await tiles(page).first().click()
    await page
      .getByRole('button', { name: /^Close/ })
      .filter({ visible: true })
      .last()
      .click()
    await expect(page.getByText('Tap to see more details')).toHaveCount(0)
    await pressHomeTab(page)
    await expect.poll(async () => (await feedRequests(sandbox))[1]?.query.products).toBe('900')

    await page
      .getByRole('button', { name: /Product 900/ })
      .filter({ hasText: '$50.00' })
      .click()
    // Both pictures stand side by side, whole and without a margin.
    const pictures = page.getByLabel('Zoom into image')
    await expect(pictures).toHaveCount(2)
    await expect(pictures.last()).toBeInViewport({ ratio: 0.95 })
    await page.getByRole('button', { name: 'Add to Bag' }).click()
    await expect(page.getByText('Item has been added to your bag.')).toBeVisible()

    await tiles(page).nth(1).click()
    await page.getByRole('button', { name: 'More Details' }).click()
    await expect(page).toHaveURL(/\/product\/\d+/)
  })

  test('while the product of a tile is on its way, other tiles open nothing', async ({ page, sandbox }) => {
    await openDiscover(page)
    await sandbox.fault({ service: 'commerce', operation: 'product', hold: true })
    await tiles(page).first().click()
    await tiles(page).nth(1).click()
    await sandbox.endFaults()
    await expect(page.getByRole('button', { name: 'More Details' })).toBeVisible()
    expect(await sandbox.requests('commerce', 'product')).toHaveLength(1)
  })

  test('a product that cannot be read is told of, and can be opened later', async ({ page, sandbox }) => {
    await openDiscover(page)
    await sandbox.fault({ service: 'commerce', operation: 'product', status: 500 })
    await tiles(page).first().click()
    await expect(text(page, kFailure)).toBeVisible()
    await sandbox.endFaults()
    await tiles(page).first().click()
    await expect(page.getByRole('button', { name: 'More Details' })).toBeVisible()
  })

  test('a page that fails is asked for again, and a long feed keeps few tiles', async ({ page, sandbox }) => {
    await sandbox.fault({ service: 'partner', operation: 'GET /Discover?page=2', status: 500, times: 1 })
    await openDiscover(page)
    await expect(tiles(page).first()).toBeVisible()
    await scrollToRequest(page, sandbox, 6)
    expect((await feedPages(sandbox)).slice(0, 6)).toEqual([1, 2, 2, 3, 4, 5])
    expect(await tiles(page).count()).toBeLessThan(75)
  })

  test('a further page that keeps failing says so, and an empty one ends the feed', async ({
    page,
    sandbox,
  }) => {
    await sandbox.fault({ service: 'partner', operation: 'GET /Discover?page=2', status: 500 })
    await openDiscover(page)
    await expect(tiles(page).first()).toBeVisible()
    await scrollDown(page, 10_000)
    await expect(page.getByText(kFailure)).toBeInViewport()

    // Scrolling to the button asks again too, and an answer would take the button away.
    await sandbox.fault({
      service: 'partner',
      operation: 'GET /Discover?page=2',
      body: { value: [] },
      hold: true,
    })
    await sandbox.forgetRequests()
    const tryAgain = () => page.getByRole('button', { name: 'Try Again' }).click()
    await expect.poll(() => tryAgain().then(() => feedPages(sandbox))).toEqual([2])
    await sandbox.endFaults()
    await expect(page.getByText(kFailure)).toHaveCount(0)
    await sandbox.forgetRequests()
    await scrollDown(page, -300)
    await tiles(page).last().click()
    await expect(page.getByRole('button', { name: 'More Details' })).toBeVisible()
    expect(await feedPages(sandbox)).toEqual([])
  })

  test('a page that was asked for before a refresh is dropped', async ({ page, sandbox }) => {
    const held = Promise.withResolvers<void>()
    const asked = page.waitForRequest(/Discover.*page=2/)
    await page.route(/Discover.*page=2/, (route) => held.promise.then(() => route.continue()), { times: 1 })
    await openDiscover(page)
    await expect(tiles(page).first()).toBeVisible()
    await scrollDown(page, 4000)
    const late = await asked
    // The page of the test before may have asked for its feed as it went.
    await sandbox.forgetRequests()
    await sandbox.fault({ service: 'partner', operation: 'GET /Discover?page=1', status: 500 })
    await expect.poll(() => pressHomeTab(page).then(() => feedPages(sandbox))).not.toEqual([])
    await expect(text(page, kFailure)).toBeVisible()

    held.resolve()
    await (await late.response())?.finished()
    await subtab(page, 'Home').click()
    await subtab(page, 'Discover').click()
    await expect(text(page, kFailure)).toBeVisible()
    await expect(tiles(page)).toHaveCount(0)
  })

  test('a first page that fails can be tried again', async ({ page, sandbox }) => {
    // It is asked for before it is shown, and again when it is.
    await sandbox.fault({ service: 'partner', operation: 'GET /Discover', status: 500 })
    await openDiscover(page)
    await expect(text(page, kFailure)).toBeVisible()
    await sandbox.endFaults()
    await page.getByRole('button', { name: 'Try Again' }).click()
    await expect(tiles(page).first()).toBeVisible()
  })

  for (const { taste, fault, query } of [
    { taste: 'favorites', query: { brandTag: 'Bolt', products: expect.stringContaining('101') } },
    { taste: 'no favorites, which failed', fault: { service: 'favorites' }, query: { brandTag: 'null' } },
    {
      taste: 'nothing of an account that failed',
      fault: { service: 'commerce' },
      query: { brandTag: 'null' },
    },
  ]) {
    test(`a member with an open quiz gets a feed of ${taste}`, async ({ page, server, sandbox }) => {
      await prepareShopper(page, server, { customer: kMaya })
      if (fault) await sandbox.fault({ ...fault, status: 500 })
      await openDiscover(page)
      await expect(tiles(page).first()).toBeVisible()
      expect((await feedRequests(sandbox)).map((request) => request.query)).toMatchObject([query])
      await sandbox.endFaults()
      // Whoever could not be found out may have taken the quiz.
      if (fault?.service === 'commerce') await page.getByRole('button', { name: 'Try Again' }).click()
      await page.getByRole('button', { name: 'Start', exact: true }).click()
      await expect(page).toHaveURL('/account/quiz')
    })
  }

  test('other preferences begin the feed anew, at its top', async ({ page, sandbox }) => {
    await openDiscover(page)
    await expect(tiles(page).first()).toBeVisible()
    await scrollDown(page)
    await expect(page.getByText('Take our quiz')).not.toBeInViewport()

    await sandbox.data({ pushes: [{ id: 'sign-in', deepLink: 'corvane://account/sign-in' }] })
    await page.getByLabel('Email').filter({ visible: true }).fill('cleo@shop.test')
    await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
    await page.getByRole('button', { name: 'Sign In', exact: true }).click()
    await expect
      .poll(async () => (await feedRequests(sandbox))[1]?.query)
      .toMatchObject({ page: '1', genderTag: expect.stringMatching(/men$/) })
    await pressHomeTab(page)
    await expect(text(page, 'Styles based on your preferences')).toBeInViewport()
    await expect(page.getByRole('button', { name: 'Retake Quiz' })).toBeVisible()
  })
})
