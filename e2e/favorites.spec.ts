import type { Page } from '@playwright/test'
import { button, kFailure, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

const kMaya = 7004
const kNone = "You don't have any favorites yet!"

const cross = (page: Page, title: string) => page.getByLabel(`Remove from Favorite Products - ${title}`)
const openBrands = (page: Page) => page.getByRole('tab', { name: 'Open Tab - Brands' }).first().click()

/** The texts that match, from the top of the screen down: a list's cells stand in any order in the document. */
const fromTop = (page: Page, pattern: RegExp) =>
  page
    .getByText(pattern)
    .filter({ visible: true })
    .evaluateAll((nodes) =>
      nodes
        .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map((node) => node.textContent),
    )

test('what can be bought comes first, and a removal that fails brings its row back', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kMaya })
  await page.goto('/account/favorites')
  await expect
    .poll(() => fromTop(page, /^(Acme .+|Add to Bag|Sold Out|No longer available)$/))
    .toEqual([
      ...['Acme Silk Dress', 'Add to Bag', 'Acme Day Bag', 'Add to Bag'],
      ...['Acme Leather Boots', 'Sold Out', 'Acme Old Parka', 'No longer available'],
    ])

  await sandbox.fault({ service: 'favorites', operation: 'remove product', status: 500, times: 1 })
  await cross(page, 'Acme Leather Boots').click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(text(page, 'Acme Leather Boots')).toBeVisible()

  await text(page, 'Remove').first().click()
  await expect.poll(() => fromTop(page, /^Acme .+$/)).toHaveLength(3)
  await expect(text(page, 'Sold Out')).toHaveCount(0)
  await expect(text(page, kFailure)).toHaveCount(0)
  await expect
    .poll(async () => (await sandbox.requests('favorites', 'remove product')).map(({ body }) => body.id))
    .toEqual(['108', '108'])
})

test('a favorite goes into the bag, is swiped away, or opens its page', async ({ page, server, sandbox }) => {
  await sandbox.data({ customers: [{ id: kMaya, favorites: { products: [104, 110] } }] })
  await prepareShopper(page, server, { customer: kMaya })
  await page.goto('/account/favorites')
  await text(page, 'Add to Bag').first().click()
  await expect(text(page, 'Item has been added to your bag.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'In your Bag' })).toBeDisabled()

  const { y } = (await text(page, 'Bolt Canvas Tote').boundingBox())!
  await page.mouse.move(330, y + 80)
  await page.mouse.down()
  await page.mouse.move(150, y + 80, { steps: 10 })
  await page.mouse.up()
  await text(page, 'Delete').first().click({ delay: 100 })
  await expect
    .poll(async () => (await sandbox.lastRequest('favorites', 'remove product'))?.body.id)
    .toBe('104')
  await expect(text(page, 'Bolt Canvas Tote')).toHaveCount(0)

  await text(page, 'Acme Day Bag').click()
  await expect(page).toHaveURL('/product/110')
})

test('a favorite that finds no room in the bag, or has sold out, says so', async ({
  page,
  server,
  sandbox,
}) => {
  await sandbox.data({ customers: [{ id: kMaya, favorites: { products: [104] } }] })
  await prepareShopper(page, server, { cart: { 11701: 30 }, customer: kMaya })
  await page.goto('/account/favorites')
  await text(page, 'Add to Bag').click()
  await expect(text(page, 'You’ve reached the limit of items in your bag')).toBeVisible()
  await expect(text(page, 'Add to Bag')).toBeVisible()

  await sandbox.data({ products: [{ id: 104, stock: 0 }] })
  await text(page, 'Add to Bag').click()
  await expect(button(page, 'Remove')).toBeVisible()
  await expect(text(page, 'Sold Out')).toBeVisible()
})

for (const { what, fault, words } of [
  { what: 'it is in the bag', fault: {}, words: 'Item has been added to your bag.' },
  { what: 'that has failed', fault: { status: 500 }, words: kFailure },
]) {
  test(`who closes the sheet of a favorite while it is added hears that ${what}`, async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { customer: kMaya })
    await page.goto('/account/favorites')
    await text(page, 'Add to Bag').first().click()
    await expect(text(page, 'Choose your size and color')).toBeVisible()
    await sandbox.fault({ service: 'commerce', operation: 'cartCreate', hold: true, ...fault })
    await button(page, 'Add to Bag').last().click()
    await expect.poll(() => sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
    await button(page, 'Close').click()
    await expect(text(page, 'Choose your size and color')).toHaveCount(0)
    await sandbox.endFaults()
    await expect(text(page, words)).toBeVisible()
  })
}

test('a favorite with sizes asks for one, but not over another page', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kMaya })
  await page.goto('/account/favorites')
  await expect(text(page, 'Add to Bag').first()).toBeVisible()
  await sandbox.fault({ service: 'commerce', operation: 'product', hold: true })
  await text(page, 'Add to Bag').first().click()
  await page.getByTestId('HOME_TAB').click()
  await sandbox.endFaults()
  await expect(text(page, 'Choose your size and color')).toBeVisible()
  await expect(text(page, 'Choose your size and color')).toHaveCount(0)
  await expect(page).toHaveURL('/')
})

test('brands are sorted, open their products, and leave by their hearts', async ({
  page,
  server,
  sandbox,
}) => {
  await sandbox.data({ customers: [{ id: kMaya, favorites: { brands: ['Corda', 'Bolt'] } }] })
  await prepareShopper(page, server, { customer: kMaya })
  await page.goto('/account/favorites')
  await openBrands(page)
  await expect.poll(() => fromTop(page, /^(Bolt|Corda)$/)).toEqual(['Bolt', 'Corda'])
  await text(page, 'Corda').click()
  await expect
    .poll(async () => (await sandbox.lastRequest('partner', 'GET /search?term=Corda'))?.query.filter)
    .toBe('Brand|Corda')
  await page.goBack()

  for (const brand of ['Bolt', 'Corda']) {
    await page.getByRole('button', { name: `Remove from Favorite Brands - ${brand}` }).click()
    await expect(text(page, brand)).toHaveCount(0)
  }
  await expect(text(page, "You don't have any favorite brands yet!")).toBeVisible()
  await text(page, 'Find brands').click()
  await expect(page).toHaveURL('/brands')
})

for (const fault of [{ service: 'favorites' }, { service: 'commerce', operation: 'productsByIds' }]) {
  test(`with ${fault.service} failing the list has failed, and is neither empty nor gone`, async ({
    page,
    server,
    sandbox,
  }) => {
    await sandbox.fault({ ...fault, status: 500 })
    await prepareShopper(page, server, { customer: kMaya })
    await page.goto('/account/favorites')
    await expect(text(page, kFailure)).toBeVisible()
    await expect(text(page, kNone)).toHaveCount(0)
    await expect(text(page, 'No longer available')).toHaveCount(0)

    await sandbox.endFaults()
    await text(page, 'Try Again').click()
    await expect(text(page, 'Acme Silk Dress')).toBeVisible()
  })
}

test('a member without favorites is led to the shop', async ({ page, server }) => {
  await prepareShopper(page, server, { customer: 7001 })
  await page.goto('/account/favorites')
  await expect(text(page, kNone)).toBeVisible()
  await text(page, 'Shop Now').click()
  await expect(page).toHaveURL('/')
})

test('who has just chosen the first favorite is not told that there is none', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: 7001 })
  await page.goto('/account/favorites')
  await text(page, 'Shop Now').click()
  await sandbox.fault({ service: 'favorites', operation: 'get product', hold: true })
  await button(page, /^Add to Favorite Products/)
    .first()
    .click()
  await expect.poll(() => sandbox.requests('favorites', 'add product')).toHaveLength(1)
  await page.getByTestId('ACCOUNT_TAB').click()
  await expect(page).toHaveURL('/account/favorites')
  await expect(text(page, kNone)).toHaveCount(0)
  await sandbox.endFaults()
  await expect(text(page, 'Add to Bag')).toBeVisible()
})
