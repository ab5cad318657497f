import type { Page } from '@playwright/test'
import { tab } from './find.ts'
import { expect, test } from './fixtures.ts'

const kListing = '/shop/pindex/women-coats'
const back = (page: Page) => page.getByRole('button', { name: 'Go Back' })
const named = (page: Page, name: string | null) => page.getByRole('button', { name: name!, exact: true })
const products = (page: Page) => page.getByRole('button', { name: /^Open Product - / })

test('the way back leads through pages and tabs, and each is found as it was left', async ({ page }) => {
  await page.goto(kListing)
  const tiles = products(page)
  const first = await tiles.first().getAttribute('aria-label')
  await tiles.first().hover()
  await page.mouse.wheel(0, 2000)
  await expect(named(page, first)).not.toBeInViewport()
  const inView = await tiles.evaluateAll((all) => {
    const tops = all.map((one) => one.getBoundingClientRect().top)
    return tops.findIndex((top) => top > 150 && top < 600)
  })
  // Two coats may have the same name.
  const seen = named(page, await tiles.nth(inView).getAttribute('aria-label')).first()

  await seen.click()
  await expect(page).toHaveURL(/\/product\/\d+$/)
  const product = page.url()
  await expect(tab(page, 'SHOP')).toBeHidden()
  await page.getByLabel('Go to Bag').click()
  await expect(page).toHaveURL('/bag')
  await expect(tab(page, 'SHOP')).toBeVisible()

  await page.goBack()
  await expect(page).toHaveURL(product)
  await back(page).click()
  await expect(page).toHaveURL(kListing)
  await expect(seen).toBeInViewport()
  await page.goForward()
  await expect(page).toHaveURL(product)
  await page.goBack()

  await tab(page, 'BRANDS').click()
  await expect(page).toHaveURL('/brands')
  await page.keyboard.press('Escape')
  await expect(page).toHaveURL(kListing)
  await expect(seen).toBeInViewport()
})

test.describe('above an open modal', () => {
  const modal = (page: Page) => page.getByText('Not a Member?')

  test.beforeEach(async ({ page }) => {
    await page.goto(kListing)
    await page
      .getByRole('button', { name: /^Add to Favorite/ })
      .first()
      .click()
    await expect(modal(page)).toBeVisible()
  })

  test('a link that comes in closes it and shows its page', async ({ page, sandbox }) => {
    const parameters = { '+clicked_branch_link': true, $deeplink_path: 'product/102' }
    await sandbox.data({ links: [{ id: 'l1', parameters }] })
    await expect(page).toHaveURL('/product/102')
    await expect(modal(page)).toHaveCount(0)
    await back(page).click()
    await expect(page).toHaveURL('/')
    await expect(tab(page, 'HOME')).toBeVisible()
  })

  test('another one closes by itself, and the first is still there', async ({ page }) => {
    await page.getByText('Join Now').click()
    await page.getByText(/terms/i).last().click()
    await expect(page.locator('iframe')).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(page.locator('iframe')).toHaveCount(0)
    await expect(page.getByText('Become a Member')).toBeVisible()
  })

  test('"forward" does not bring back what was closed', async ({ page }) => {
    await page.goBack()
    await expect(modal(page)).toHaveCount(0)
    await page.goForward()
    await expect(modal(page)).toHaveCount(0)
    await products(page).first().click()
    await expect(page).toHaveURL(/\/product\/\d+$/)
  })
})
