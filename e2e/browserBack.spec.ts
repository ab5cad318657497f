import type { Page } from '@playwright/test'
import { button, press, searchBar, tab, tiles } from './find.ts'
import { expect, test } from './fixtures.ts'

const kListing = '/shop/pindex/women-coats'
const layer = (page: Page) => page.locator('[aria-modal]')

for (const [what, path, opener] of [
  ['a sheet', kListing, /^Filter - Price/],
  ['the zoom', '/product/101', /zoom/i],
] as const) {
  test(`"back" closes ${what}, also on the first page, and only then leaves`, async ({ page }) => {
    await page.goto(path)
    for (const _ of ['once', 'again']) {
      await page.getByRole('button', { name: opener }).first().click()
      await expect(layer(page)).toBeVisible()
      await page.goBack()
      await expect(layer(page)).toHaveCount(0)
      await expect(page).toHaveURL(path)
    }
    await page.goBack()
    await expect(page).toHaveURL('about:blank')
  })
}

test('sheets that were closed in another way cost no step on the way back', async ({ page }) => {
  const openAndClose = async (opener: string) => {
    await page.getByText(opener, { exact: true }).filter({ visible: true }).click()
    await expect(layer(page)).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(layer(page)).toHaveCount(0)
  }
  await page.goto('/bag')
  await page.getByTestId('SHOP_TAB').click()
  await page.getByRole('textbox', { name: 'Search Bar' }).fill('silk')
  await page.keyboard.press('Enter')
  await openAndClose('Price')

  for (const goBack of [() => page.goBack(), () => button(page, 'Go Back').click()]) {
    await button(page, 'Open Product - Silk Dress').first().click()
    await openAndClose('Size: S')
    await goBack()
    await expect(page).toHaveURL('/shop/pindex?term=silk')
    await openAndClose('Price')
  }
  await page.reload()
  await expect(tiles(page).first()).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/shop')
  await page.goBack()
  await expect(page).toHaveURL('/bag')
})

test('a sheet that leads on to another page, and one in a modal, leave the way back whole', async ({
  page,
}) => {
  await page.goto('/product/101')
  await page.getByText('Size: S').click()
  await layer(page).getByRole('button', { name: 'Buy It Now' }).click()
  await expect(page.locator('iframe')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('Size: S')).toBeVisible()
  await expect(layer(page)).toHaveCount(0)

  await page.getByText('Size: S').click()
  await layer(page).getByRole('button', { name: 'Add to Bag' }).click()
  await expect(layer(page)).toHaveCount(0)
  await page.getByLabel('Go to Bag').click()
  await page.getByText('Edit', { exact: true }).click()
  const modal = page.getByText('Edit Item')
  await page.getByText('Size: S').filter({ visible: true }).click()
  await expect(button(page, 'M')).toBeVisible()
  await page.goBack()
  await expect(button(page, 'M')).toHaveCount(0)
  await expect(modal).toBeVisible()
  await page.goBack()
  await expect(modal).toHaveCount(0)
  await expect(page).toHaveURL('/bag')
  await page.goBack()
  await expect(page).toHaveURL('/product/101')
})

test('Escape while a sheet still opens leaves the page below it alone', async ({ page }) => {
  await page.goto(kListing)
  await page.addStyleTag({ content: '* { animation-play-state: paused !important }' })
  await button(page, 'Filter - Price').click()
  await expect(layer(page)).toHaveCount(1)
  await page.keyboard.press('Escape')
  await page.addStyleTag({ content: '* { animation-play-state: running !important }' })
  await expect(layer(page)).toHaveCount(0)
  await expect(page).toHaveURL(kListing)
})

test('a reloaded search by words is made again; one by color leads to the Shop', async ({
  page,
  sandbox,
}) => {
  await page.goto('/shop')
  await page.getByRole('textbox', { name: 'Search Bar' }).fill('dre')
  await button(page, 'Search Dresses').click()
  await expect(tiles(page).first()).toBeVisible()
  await page.reload()
  await expect(tiles(page).first()).toBeVisible()
  await expect(page.getByText('Dresses', { exact: true }).first()).toBeVisible()
  expect((await sandbox.lastRequest('partner', 'GET /search'))?.query.term).toBe('dresses')

  await page.goto('/shop/search-color')
  await button(page, 'Apply').click()
  await expect(tiles(page).first()).toBeVisible()
  await page.reload()
  await expect(page).toHaveURL('/shop')
  await expect(button(page, 'Color Search')).toBeVisible()
})

test("the phone's back button closes the search, then leaves the tab", async ({ page }) => {
  await page.goto('/bag')
  await tab(page, 'SHOP').click()
  for (const words of ['dre', 'coat']) {
    await searchBar(page).fill(words)
    await expect(button(page, 'Cancel Search')).toBeVisible()
    // The first press puts the keyboard away.
    await page.keyboard.press('Escape')
    await page.keyboard.press('Escape')
    await expect(button(page, 'Color Search')).toBeVisible()
    await expect(searchBar(page)).toHaveValue('')
  }
  await page.keyboard.press('Escape')
  await expect(page).toHaveURL('/bag')
})

test('"back" leads through the tabs as they were looked at, with what was open in them', async ({ page }) => {
  const listing = '/shop/pindex/women'
  await page.goto('/shop')
  await button(page, 'Women').click()
  await expect(page).toHaveURL(listing)
  for (const name of ['HOME', 'CART', 'HOME']) await tab(page, name).click()
  for (const address of ['/bag', '/', listing]) {
    await page.goBack()
    await expect(page).toHaveURL(address)
  }
  await expect(tiles(page).first()).toBeVisible()
  await tab(page, 'HOME').click()
  await tab(page, 'SHOP').click()
  await expect(page).toHaveURL(listing)
})

test('"back" in the quiz is one step back, and leaves it only from the first', async ({ page }) => {
  const swatch = button(page, 'Filter - Red')
  await page.goto('/account/quiz')
  await press(page, 'Menswear', 'Next', 'Filter - Red', 'Next')
  await expect(button(page, 'Acme')).toBeVisible()
  await page.goBack()
  await expect(swatch).toBeVisible()
  await page.goBack()
  await expect(swatch).toHaveCount(0)
  // The answers are still there.
  await press(page, 'Next', 'Next')
  await expect(button(page, 'Acme')).toBeVisible()
  for (const _ of ['to the colors', 'to the first']) {
    await page.goBack()
    await expect(page).toHaveURL('/account/quiz')
  }
  await page.goBack()
  await expect(page).toHaveURL('about:blank')
})
