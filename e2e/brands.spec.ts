import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { button, kFailure, searchBar, subtab } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper, stopClock } from './shopper.ts'

const kAllBrands = 'GET /search?pagesize=1'
const kFavoritesFlag = 'show-favorites-in-directory'

const letter = (page: Page, initial: string) => button(page, `Go to Letter - ${initial}`)
const heart = (page: Page, brand: string) => button(page, `Add to Favorite Brands - ${brand}`)
const topOf = async (page: Page, name: string) => (await button(page, name).boundingBox())!.y

const directoryOf = (names: string[]) => ({
  service: 'partner',
  operation: kAllBrands,
  body: {
    '@odata.count': names.length + 1,
    value: [],
    facets: [{ handle: 'Brand', label: 'Brand', values: names.map((value) => ({ value, count: 1 })) }],
    navMenu: { handle: '', title: '', children: [] },
  },
})

test('the featured brands stand around their spotlight, and the designers wait for their turn', async ({
  page,
  sandbox,
}) => {
  await page.goto('/brands')
  await expect(button(page, 'Shop Corda')).toHaveText('Just In')
  await expect(button(page, 'Shop Acme')).toHaveText('')
  const spotlight = await topOf(page, 'Shop the new coats by Acme')
  expect(spotlight).toBeGreaterThan(await topOf(page, "Shop Levi's"))
  expect(spotlight).toBeLessThan(await topOf(page, 'Shop Acme Studio'))
  await expect.poll(() => sandbox.requests('cms', 'DesignersScreen')).toHaveLength(1)
  await expect(page.getByLabel('Shop Atelier Noor')).toHaveCount(0)

  await subtab(page, 'Designers').click()
  await expect
    .poll(async () => (await sandbox.records('analytics')).map(({ args }) => args[0]))
    .toContain('brands/designers')
  await button(page, 'Shop Atelier Noor').click()
  await expect(page).toHaveURL(/pindex\/luxe-store-atelier-noor/)
})

test('the words on the spotlight can be read, however bright its picture is', async ({ page, sandbox }) => {
  const primaryText = 'Everything that is white, in one long line'
  await sandbox.data({
    cms: [{ id: 'azScreen', brandsSpotlight: { image: 'tee-white', logoImage: null, primaryText } }],
  })
  await page.goto('/brands')
  const words = page.getByText(primaryText)
  await words.scrollIntoViewIfNeeded()
  await expect
    .poll(() => page.evaluate(() => [...document.images].every(({ complete }) => complete)))
    .toBe(true)
  const place = (await words.boundingBox())!
  await words.evaluate((element) => {
    element.style.color = 'transparent'
  })
  const { channels } = await sharp(await page.screenshot({ clip: place })).stats()
  const brightest = Math.max(...channels.slice(0, 3).map(({ max }) => max)) / 255
  // White on grey: 1.05 to its luminance and 0.05
  expect(1.05 / (((brightest + 0.055) / 1.055) ** 2.4 + 0.05)).toBeGreaterThanOrEqual(4.5)
})

test('a link chooses the subtab', async ({ page }) => {
  await page.goto('/brands?tab=designers')
  await expect(button(page, 'Shop Atelier Noor')).toBeVisible()
  await page.goto('/brands?tab=luxury')
  await expect(button(page, 'Shop Bolt')).toBeVisible()
})

test('cards and directory that could not be loaded say so and can be asked for again', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ service: 'cms', operation: 'BrandsScreen', status: 500 })
  await sandbox.fault({ service: 'partner', operation: kAllBrands, status: 500 })
  await page.goto('/brands')
  await expect(page.getByText(kFailure).filter({ visible: true })).toBeVisible()
  await page.getByText('View A-Z Brands').click()
  await expect(page.getByText('All Brands')).toBeVisible()
  await expect(button(page, 'Try Again')).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(button(page, 'Acme Blue')).toBeVisible()
  await page.goBack()
  await button(page, 'Try Again').click()
  await expect(button(page, 'Shop Bolt')).toBeVisible()
})

test('by a letter to a brand, which a guest can keep after signing in', async ({ page, sandbox }) => {
  await page.goto('/brands')
  await button(page, 'View All').click()
  await letter(page, 'B').click()
  await heart(page, 'Bolt').click()
  await page.getByLabel('Email', { exact: true }).filter({ visible: true }).fill('ana@shop.test')
  await page.getByLabel('Password', { exact: true }).filter({ visible: true }).fill('Passw0rd1')
  await button(page, 'Sign In').click()
  await expect(button(page, 'Remove from Favorite Brands - Bolt')).toBeVisible()
  expect((await sandbox.requests('favorites', 'add brand')).map(({ body }) => body)).toMatchObject([
    { id: 'Bolt', location: 'brandDirectory' },
  ])

  await button(page, 'Bolt').click()
  await expect
    .poll(async () => (await sandbox.lastRequest('partner', 'GET /search'))?.query)
    .toMatchObject({ term: 'Bolt', filter: 'Brand|Bolt' })
})

test('a brand’s products stay the same when the page is loaded anew, until the brand is given up', async ({
  page,
}) => {
  await page.goto('/brands/list')
  await button(page, 'Acme').click()
  const count = page.getByText(/^\d+ Results$/).filter({ visible: true })
  await expect(button(page, 'Clear Filter - Acme')).toBeVisible()
  const ofAcme = (await count.textContent())!
  await page.reload()
  await expect(count).toHaveText(ofAcme)

  await page.goBack()
  await button(page, 'Acme').click()
  await button(page, 'Clear Filter - Acme').click()
  await expect(page).toHaveURL('/shop/pindex?term=Acme')
})

test('a heart keeps its brand when the letter changes at once', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: 7002 })
  await sandbox.fault(directoryOf(['Acme', 'Bolt']))
  await page.clock.install()
  await page.goto('/brands/list')
  await expect(heart(page, 'Acme')).toBeVisible()
  await stopClock(page)
  await heart(page, 'Acme').click()
  await letter(page, 'B').click()
  await page.clock.resume()
  await expect(heart(page, 'Bolt')).toBeVisible()
  await letter(page, 'A').click()
  await expect(button(page, 'Remove from Favorite Brands - Acme')).toBeVisible()
  expect((await sandbox.requests('favorites', 'add brand')).map(({ body }) => body.id)).toEqual(['Acme'])
})

test('the search for designers gives way to their directory, which keeps its letter', async ({
  page,
  sandbox,
}) => {
  await page.goto('/brands?tab=designers')
  await button(page, 'Search any brand or designer').click()
  await expect(searchBar(page)).toBeFocused()
  await button(page, 'Cancel Search').click()
  await letter(page, 'M').click()
  await searchBar(page).fill('cas')
  await expect(button(page, 'Casa Vero')).toBeVisible()
  await expect(letter(page, 'M')).toBeHidden()
  expect((await sandbox.lastRequest('partner', 'GET /suggest'))?.query).toMatchObject({
    mode: 'oneTerm',
    filter: 'BrandType|1',
  })
  await button(page, 'Cancel Search').click()
  await expect(button(page, 'Maison Orly')).toBeVisible()
  await expect(letter(page, 'M')).toBeInViewport()
  expect((await sandbox.requests('partner', kAllBrands)).map(({ query }) => query.filter)).toEqual([
    'BrandType|1',
  ])
})

test('the favorites come first while the flag says so, and their going leaves the last letter', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: 7004 })
  await sandbox.data({ flags: [{ id: kFavoritesFlag, value: true }] })
  await sandbox.fault(directoryOf(['Acme', 'Zeta']))
  await page.goto('/brands/list')
  await button(page, 'Remove from Favorite Brands - Bolt').click()
  await expect(page.getByText("You don't have any favorite brands yet!")).toBeVisible()
  await letter(page, 'Z').click()
  await sandbox.data({ flags: [{ id: kFavoritesFlag, value: false }] })
  await expect(letter(page, '&')).toHaveCount(0)
  await expect(button(page, 'Zeta')).toBeVisible()
})

test('a directory without brands is an empty list', async ({ page, sandbox }) => {
  await sandbox.fault(directoryOf([]))
  await page.goto('/brands/list')
  await expect(button(page, 'Back to top')).toBeVisible()
  await expect(page.getByLabel(/^Go to Letter/)).toHaveCount(0)
})

test('of 2,000 brands only those in view are drawn, and each letter begins at its top', async ({
  page,
  sandbox,
}) => {
  const names = ['A', 'B'].flatMap((initial) =>
    Array.from({ length: 1000 }, (_, n) => `${initial} ${1000 + n}`),
  )
  await sandbox.fault(directoryOf(names))
  await page.goto('/brands/list')
  await button(page, 'A 1000').hover()
  await page.mouse.wheel(0, 6400)
  await expect(button(page, 'A 1101')).toBeInViewport()
  expect(await page.getByLabel(/^Add to Favorite Brands/).count()).toBeLessThan(50)
  await letter(page, 'A').click()
  await expect(button(page, 'A 1101')).toBeInViewport()
  await letter(page, 'B').click()
  await expect(button(page, 'B 1000')).toBeInViewport()
})
