import type { Page } from '@playwright/test'
import { button, kFailure, tiles } from './find.ts'
import { expect, test } from './fixtures.ts'
import { touch } from './gestures.ts'
import { comeBack, prepareShopper, stopClock } from './shopper.ts'

const kAna = 7002
const kWomenCoats = '/shop/pindex/women-coats'
const search = 'GET /search'

const text = (page: Page, value: string) => page.getByText(value, { exact: true })

/** The list draws what is near: its end is where the page stands when it cannot be scrolled further. */
async function scrollToEnd(page: Page) {
  await tiles(page).first().hover()
  await expect(async () => {
    await page.mouse.wheel(0, 100_000)
    await expect(page.getByText(/^Showing/)).toBeInViewport({ timeout: 500 })
  }).toPass()
}

async function sortBy(page: Page, title: string) {
  await page.getByRole('menu', { name: /^Sort Method/ }).click()
  await text(page, title).click()
}

test('pulling refreshes, also when the products come in under the finger', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'partner', operation: search, hold: true })
  await page.goto(kWomenCoats)
  await expect(button(page, 'Go Back')).toBeVisible()
  await expect.poll(() => sandbox.requests('partner', search)).toHaveLength(1)
  const arrive = async () => {
    await sandbox.endFaults()
    await expect(tiles(page).first()).toBeVisible()
  }
  await touch(page, [500, 750], (y) => [{ x: 195, y }], arrive)
  await expect.poll(() => sandbox.requests('partner', search)).toHaveLength(2)
})

test('a listing grows page by page until all is shown', async ({ page, sandbox }) => {
  await page.goto(kWomenCoats)
  await expect(text(page, '120 Results')).toBeVisible()
  for (const shown of [50, 100]) {
    await scrollToEnd(page)
    await expect(text(page, `Showing ${shown} out of 120 products`)).toBeVisible()
    await button(page, 'Load More').click()
  }
  await scrollToEnd(page)
  await expect(text(page, 'Showing 120 out of 120 products')).toBeVisible()
  await expect(button(page, 'Load More')).toHaveCount(0)

  const requests = await sandbox.requests('partner', search)
  expect(requests.map(({ query }) => [query.page, query.pagesize])).toEqual([
    ['1', '50'],
    ['2', '50'],
    ['3', '50'],
  ])
})

test('a page that fails changes nothing, and one that comes too late is dropped', async ({
  page,
  sandbox,
}) => {
  await page.goto(kWomenCoats)
  await scrollToEnd(page)
  await sandbox.fault({ service: 'partner', operation: `${search}?page=2`, status: 500, times: 1 })
  await button(page, 'Load More').click()
  await expect.poll(() => sandbox.requests('partner', `${search}?page=2`)).toHaveLength(1)
  await expect(text(page, kFailure)).toBeVisible()
  await expect(text(page, 'Showing 50 out of 120 products')).toBeVisible()

  await sandbox.fault({ service: 'partner', operation: `${search}?page=2`, hold: true })
  await button(page, 'Load More').click()
  await page.mouse.wheel(0, -100_000)
  await sortBy(page, 'Newest')
  await expect(page.getByRole('menu', { name: 'Sort Method - Newest' })).toBeVisible()
  await expect.poll(() => sandbox.requests('partner', `${search}?page=2`)).toHaveLength(2)
  const late = page.waitForResponse(/page=2/)
  await sandbox.endFaults()
  await (await late).finished()
  await scrollToEnd(page)
  await expect(text(page, 'Showing 50 out of 120 products')).toBeVisible()
})

test('paid placements stand among the first products, but not in an order by price', async ({
  page,
  sandbox,
}) => {
  await sandbox.data({ ads: [{ id: 'women-coats', products: [101, 103, 104] }] })
  await page.goto(kWomenCoats)
  await expect(tiles(page).nth(1)).toHaveAccessibleName('Open Product - Silk Dress')
  await expect(text(page, 'Sponsored').first()).toBeVisible()

  await sortBy(page, 'Price: Low to High')
  await expect(page.getByRole('menu', { name: 'Sort Method - Price: Low to High' })).toBeVisible()
  await expect(text(page, 'Sponsored')).toHaveCount(0)
  expect(await sandbox.lastRequest('partner', search)).toMatchObject({ query: { sort: 'Price asc' } })
  const prices = (await page.getByText(/^\$\d+\.\d\d$/).allTextContents()).map((price) => +price.slice(1))
  expect(prices[0]).toBeLessThan(25)
})

test('what is in view stays there when a page is added and the placements leave', async ({
  page,
  sandbox,
}) => {
  await sandbox.data({ ads: [{ id: 'women-coats', products: [101, 103, 104, 105, 106, 107] }] })
  await page.goto(kWomenCoats)
  await scrollToEnd(page)
  await expect(text(page, 'Showing 50 out of 120 products')).toBeVisible()
  const last = page.getByLabel('Open Product - Porter Rain Jacket', { exact: true })
  const { y } = (await last.boundingBox())!
  await button(page, 'Load More').click()
  await expect.poll(() => sandbox.requests('partner', `${search}?page=2`)).toHaveLength(1)
  await expect(text(page, 'Showing 50 out of 120 products')).toHaveCount(0)
  await expect.poll(async () => Math.abs((await last.boundingBox())!.y - y)).toBeLessThan(50)
})

test('back to the top leads there, also past rows that have moved since', async ({ page }) => {
  await page.goto('/shop/pindex?term=linen')
  await scrollToEnd(page)
  await button(page, 'Load More').click()
  await expect(text(page, 'Showing 50 out of 60 products')).toHaveCount(0)
  await button(page, 'Back to top').click()
  await expect(text(page, '60 Results')).toBeInViewport()
})

test('products do not wait for ads that never come', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'ads', hold: true })
  await page.goto(kWomenCoats)
  await expect(tiles(page).first()).toBeVisible()
})

test('a heart that is tapped three times sends the last choice once', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.clock.install()
  await page.goto(kWomenCoats)
  await tiles(page).first().waitFor()
  const name = (await tiles(page).first().getAttribute('aria-label'))!.replace('Open Product - ', '')
  const heart = button(page, `Add to Favorite Products - ${name}`).first()
  await stopClock(page)
  for (let taps = 0; taps < 3; taps += 1) {
    await heart.click()
    await page.clock.runFor(450)
  }
  expect(await sandbox.requests('favorites', 'add product')).toEqual([])
  await page.clock.resume()
  await expect(button(page, `Remove from Favorite Products - ${name}`).first()).toBeVisible()
  await expect.poll(() => sandbox.requests('favorites', 'add product')).toHaveLength(1)
  const [added] = await sandbox.requests('favorites', 'add product')
  expect(added!.body).toMatchObject({ title: name, location: 'plp' })
  expect(await sandbox.requests('favorites', 'remove product')).toEqual([])
})

test('a heart that leaves the screen at once still keeps its choice', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto(kWomenCoats)
  await page
    .getByRole('button', { name: /^Add to Favorite Products/ })
    .first()
    .click()
  await page.getByLabel('Go Back').click()
  await expect.poll(() => sandbox.requests('favorites', 'add product')).toHaveLength(1)
})

test('a listing keeps its place below a sheet and below a product', async ({ page }) => {
  await page.goto(kWomenCoats)
  await tiles(page).first().hover()
  await page.mouse.wheel(0, 3000)
  const findPlace = () =>
    tiles(page).evaluateAll((all) =>
      all
        .map((tile) => ({ name: tile.ariaLabel!, top: tile.getBoundingClientRect().top }))
        .find(({ top }) => top > 100 && top < 500),
    )
  let place: Awaited<ReturnType<typeof findPlace>>
  await expect(async () => {
    place = await findPlace()
    expect(place).toBeDefined()
    await page.waitForTimeout(200)
    expect(await findPlace()).toEqual(place)
  }).toPass()
  const { name, top } = place!
  const tile = button(page, name).first()
  const expectPlace = async () => {
    await expect(tile).toBeInViewport()
    expect((await tile.boundingBox())!.y).toBeCloseTo(top, 0)
  }
  await button(page, name.replace('Open Product', 'Add to Favorite Products')).first().click()
  await expect(text(page, 'Forgot Password?')).toBeVisible()
  await page.goBack()
  await expectPlace()

  await tile.click()
  await expect(page).toHaveURL(/\/product\//)
  await page.goBack()
  await expectPlace()
})

test('a listing that cannot be loaded says so, and one that can no longer be keeps its products', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ service: 'partner', operation: search, status: 500 })
  await page.goto(kWomenCoats)
  await expect(text(page, kFailure)).toBeVisible()
  await expect(text(page, 'Women Coats')).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(text(page, '120 Results')).toBeVisible()

  await sandbox.fault({ service: 'partner', operation: search, status: 500 })
  await sortBy(page, 'Newest')
  await expect(text(page, kFailure)).toBeVisible()
  await expect(text(page, '120 Results')).toBeVisible()
  await expect(tiles(page).first()).toBeVisible()
})

test('after an order that failed, bar and paging belong to the products shown', async ({ page, sandbox }) => {
  const sorted = `${search}?sort=Price asc`
  const order = (title: string) => page.getByRole('menu', { name: `Sort Method - ${title}` })
  await page.goto(kWomenCoats)
  await sandbox.fault({ service: 'partner', operation: sorted, status: 500 })
  for (const count of [1, 2]) {
    await sortBy(page, 'Price: Low to High')
    await expect.poll(() => sandbox.requests('partner', sorted)).toHaveLength(count)
    await expect(text(page, kFailure)).toBeVisible()
    await expect(order('Trending')).toBeVisible()
  }
  expect(await sandbox.requests('partner', search)).toHaveLength(3)
  await sandbox.endFaults()
  // It is not applied by itself, to a shopper who reads on.
  await comeBack(page)
  await button(page, 'Try Again').click()
  await expect(order('Price: Low to High')).toBeVisible()
  expect(await sandbox.requests('partner', search)).toHaveLength(4)
  await expect(text(page, kFailure)).toHaveCount(0)

  await sandbox.fault({ service: 'partner', operation: search, status: 500, times: 1 })
  await sortBy(page, 'Newest')
  await expect(text(page, kFailure)).toBeVisible()
  await scrollToEnd(page)
  await button(page, 'Load More').click()
  await expect
    .poll(async () => (await sandbox.lastRequest('partner', search))?.query)
    .toMatchObject({ page: '2', sort: 'Price asc' })
})

test('taps on "Find Similar" while its picture is read open one sheet', async ({ page, sandbox }) => {
  await page.goto(kWomenCoats)
  await tiles(page).first().waitFor()
  const pictures = Promise.withResolvers<void>()
  await page.route(/_100x/, (route) => pictures.promise.then(() => route.continue()))
  await button(page, 'Find Similar').first().dblclick()
  await button(page, 'Find Similar').nth(1).click()
  pictures.resolve()
  await expect.poll(async () => (await sandbox.lastRequest('partner', 'POST /search'))?.status).toBe(200)
  await expect(text(page, 'Similar Items')).toHaveCount(1)
})

test('a picture that is read too late opens no sheet by itself', async ({ page }) => {
  await page.goto(kWomenCoats)
  await tiles(page).first().waitFor()
  const picture = Promise.withResolvers<void>()
  await page.route(/_100x/, (route) => picture.promise.then(() => route.continue()), { times: 1 })
  const late = page.waitForResponse(/_100x/)
  const asked = page.waitForRequest(/_100x/)
  await button(page, 'Find Similar').first().click()
  await asked
  await button(page, 'Find Similar').nth(1).click()
  await expect(text(page, 'Similar Items')).toBeVisible()
  await button(page, 'Close').click()
  await expect(text(page, 'Similar Items')).toHaveCount(0)
  picture.resolve()
  await (await late).finished()
  await page.waitForTimeout(300)
  await expect(text(page, 'Similar Items')).toHaveCount(0)
})

const kMembersSale = 'Category/Handle|private-curated-sale,SiteDisplay|1'
for (const [path, filter] of [
  ['/shop/pindex/private-curated-sale', kMembersSale],
  ['/shop/collections/private-curated-sale', kMembersSale],
  ['/shop/pindex?filters=SiteDisplay%7C1', 'SiteDisplay|1'],
] as const) {
  test(`nothing of ${path} is loaded for a guest`, async ({ page, sandbox }) => {
    await page.goto(path)
    await expect(text(page, 'Sign In to Unlock')).toBeVisible()
    await page.waitForLoadState('networkidle')
    expect(await sandbox.requests('partner', search)).toEqual([])
  })

  test(`a member sees ${path}`, async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { customer: kAna })
    await page.goto(path)
    await expect(text(page, '12 Results')).toBeVisible()
    expect(await sandbox.lastRequest('partner', search)).toMatchObject({ query: { filter } })
  })
}

const kSearches = [
  { what: 'related words', path: 'term=frock', seen: 'We are showing the closest match for frock' },
  { what: 'nothing', path: 'term=true', seen: 'Your search for “true” did not match any results.' },
  { what: 'a category', path: 'term=gowns', seen: 'Women Dresses' },
  { what: 'text alone', path: 'term=boots&filters=true&orderBy=true&colorHex=true', seen: 'boots' },
  {
    what: 'words beside broken values',
    path: 'term=boots&filters=Brand,Price%7Cx,%7C%7C,Discount%7Cx&orderBy=Name%20asc&colorHex=f00',
    seen: 'boots',
  },
]
for (const { what, path, seen } of kSearches) {
  test(`a search that stands for ${what}`, async ({ page }) => {
    await page.goto(`/shop/pindex?${path}`)
    await expect(page.getByText(seen).first()).toBeVisible()
    if (what !== 'nothing') await expect(tiles(page).first()).toBeVisible()
  })
}

test('a search that finds nothing does not speak of a closest match, nor does it without its filters', async ({
  page,
}) => {
  await page.goto(`/shop/pindex?term=sneaker&filters=${encodeURIComponent('Price|431-498')}`)
  await expect(text(page, 'No results found.')).toBeVisible()
  await expect(page.getByText('closest match')).toHaveCount(0)
  await button(page, 'CLEAR ALL FILTERS').click()
  await expect(text(page, '23 Results')).toBeVisible()
  await expect(page).toHaveURL('/shop/pindex?term=sneaker')
  await expect(page.getByText('closest match')).toHaveCount(0)
})

test('filters without a result can be given up, and a failure on the way is no empty result', async ({
  page,
  sandbox,
}) => {
  await page.goto(`${kWomenCoats}?filters=${encodeURIComponent('Price|431-498')}`)
  await expect(text(page, 'No results found.')).toBeVisible()
  await expect(button(page, 'CLEAR ALL FILTERS')).toBeVisible()

  await sandbox.fault({ service: 'partner', operation: search, status: 500 })
  await button(page, 'Clear Filter - $431 - $498').click()
  await expect(text(page, kFailure)).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(text(page, '120 Results')).toBeVisible()
})

test('a storefront’s products stay in place when its header comes late', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'cms', operation: 'Storefront', hold: true })
  await page.goto('/brands/pindex/store-acme')
  const tile = page.getByLabel(/^Open Product - /).first()
  const before = await tile.boundingBox()
  await sandbox.endFaults()
  await expect(page.getByText('read more')).toBeVisible()
  expect((await tile.boundingBox())?.y).toBe(before?.y)
})

test('all of a tile opens its product, also where there is no picture', async ({ page }) => {
  await page.route('**/partner-api/search?*', async (route) => {
    const response = await route.fetch()
    const body = (await response.text()).replaceAll(/"Images":\[[^\]]*\]/g, '"Images":[]')
    await route.fulfill({ response, body })
  })
  await page.goto(kWomenCoats)
  for (const place of [page.locator('img[src*="missingImage"]'), page.getByText(/^\$\d/)]) {
    await tiles(page).filter({ has: place }).first().locator(place.first()).click()
    await expect(page).toHaveURL(/\/product\//)
    await page.goBack()
  }
})
