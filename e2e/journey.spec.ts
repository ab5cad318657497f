/*
 * Walks a shopper through the shop in a real browser, checking what the pages show after each
 * action. The steps of the long first test share one page and one account, and each starts on the
 * screen where the one before it ended, so they can't be reordered or run alone. The two shorter
 * tests start from a prepared member and follow the points through leaving the program, rejoining
 * and taking the quiz. The quiz helper serves both the guest and the member.
 */
import type { Page } from '@playwright/test'
import { button, field, heading, press, searchBar, subtab, tab, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

const goBack = (page: Page) => page.getByRole('link', { name: 'Go back' }).click()

/**
 * Needs the Home tab to be open, since it starts from the Discover subtab. It ends with "Skip" and
 * leaves the result page to the caller.
 */
async function takeQuiz(page: Page) {
  await subtab(page, 'Discover').click()
  await text(page, 'Start').click()
  await press(page, 'Womenswear', 'Next', 'Filter - Red', 'Next', 'Acme', 'Next', 'Skip')
}

test('a guest becomes a member, buys, earns points and signs out', async ({ page, baseURL }) => {
  test.slow()
  // Collected from before the first page load and compared only at the end, so an uncaught
  // exception in the app fails the test even if each step passed.
  const errors: Error[] = []
  page.on('pageerror', (error) => errors.push(error))
  // A frame locator is looked up when it is used, so it can be made long before the checkout
  // exists.
  const checkout = page.frameLocator('iframe')

  await test.step('from Home to the quiz', async () => {
    await page.goto('/')
    await expect(text(page, 'Hi there!')).toBeVisible()
    await takeQuiz(page)
  })

  await test.step('she joins, and her answers count', async () => {
    await press(page, 'Sign in or join now')
    await page.getByRole('link', { name: 'Join Now' }).click()
    await field(page, 'First Name').fill('Eve')
    await field(page, 'Email').fill('eve@shop.test')
    await field(page, 'Password').fill('Passw0rd1')
    await press(page, 'Join now')
    await tab(page, 'ACCOUNT').click()
    await expect(heading(page, 'Hi Eve')).toBeVisible()
    await expect(button(page, 'You have 250 points')).toBeVisible()
    await press(page, 'Style Quiz')
    // Several texts may end this way, and a locator that matches more than one element would fail
    // the check.
    await expect(text(page, /Womenswear$/).first()).toBeVisible()
    await goBack(page)
  })

  await test.step('she finds a lamp, and keeps it', async () => {
    await tab(page, 'SHOP').click()
    await searchBar(page).fill('desk lamp')
    await searchBar(page).press('Enter')
    await press(page, 'Add to Favorite Products - Desk Lamp')
    await tab(page, 'ACCOUNT').click()
    await press(page, 'Favorites')
    await expect(text(page, 'Acme Desk Lamp')).toBeVisible()
    await press(page, 'Add to Bag')
    await expect(tab(page, 'CART')).toHaveText('1')
    await goBack(page)
  })

  await test.step('she buys it', async () => {
    await tab(page, 'CART').click()
    // These 70 points are added to the 250 from joining, which makes the 320 looked for in the
    // next step.
    await expect(text(page, /^Earn 70 points/)).toBeVisible()
    await press(page, 'Checkout')
    await expect(checkout.getByRole('heading', { name: 'Hi Eve' })).toBeVisible()
    await checkout.getByRole('button', { name: 'Place order' }).click()
    await expect(checkout.getByText('Thank you for your order')).toBeVisible()
    // The order is placed inside the frame but the tab is outside it, so the empty count shows
    // that the app itself has taken note of the purchase.
    await expect(tab(page, 'CART')).toHaveText('')
  })

  await test.step('the order and its points are in her account', async () => {
    await tab(page, 'ACCOUNT').click()
    await press(page, /^Open Order Details - 10001/)
    await expect(text(page, 'Acme Desk Lamp')).toBeVisible()
    await goBack(page)
    await press(page, 'You have 320 points')
    await expect(text(page, '320 points')).toBeVisible()
    await press(page, 'View Point History')
    await expect(text(page, /^\+ 70 Points/)).toBeVisible()
    // This is the browser's own Back, not the link on the page that the helper clicks.
    await page.goBack()
    await tab(page, 'HOME').click()
    await subtab(page, 'Home').click()
    await expect(text(page, 'Hi Eve!')).toBeVisible()
  })

  await test.step('after the sign-out nothing of her is seen', async () => {
    await tab(page, 'ACCOUNT').click()
    // The Account tab reopens on the points page where it was left, one step away from "Sign Out".
    await goBack(page)
    await press(page, 'Sign Out')
    await expect(button(page, 'Create Account')).toBeVisible()
    await tab(page, 'HOME').click()
    await expect(text(page, 'Hi there!')).toBeVisible()
    await subtab(page, 'Discover').click()
    await expect(text(page, 'Start')).toBeVisible()
    await tab(page, 'SHOP').click()
    await expect(page).toHaveURL('/shop')
    await expect(searchBar(page)).toHaveValue('')
    await tab(page, 'CART').click()
    await expect(text(page, 'Your bag is empty!')).toBeVisible()

    // The word boundaries keep "Eve" from matching "Every", and 10001 from matching inside a
    // longer number.
    const hers = /\bEve\b|eve@shop|320 points|\b10001\b/
    // Counting includes hidden elements, so a screen that is kept in the page but out of sight
    // must not hold her data either.
    await expect(page.getByText(hers)).toHaveCount(0)
    await expect(page.getByLabel(hers)).toHaveCount(0)
    const stored = await page.evaluate(() => Object.entries({ ...localStorage, ...sessionStorage }))
    // Only her address stays, to fill in the sign-in form.
    expect(stored.filter(([, value]) => hers.test(value))).toEqual([[`${baseURL}/email`, 'eve@shop.test']])
  })

  expect(errors).toEqual([])
})

test('Account and Home follow a member out of the rewards program and back in', async ({ page, server }) => {
  // Looked up anew at each use, so it serves before the opt-out and after the return.
  const points = button(page, 'You have 500 points')
  await prepareShopper(page, server, { customer: 7002 })
  await page.goto('/account')
  await points.click()
  await press(page, /Can I cancel my participation/)
  await page.getByRole('link', { name: 'click here.' }).click()
  await press(page, 'Opt Out')
  await expect(button(page, 'Join Again')).toBeVisible()

  await tab(page, 'HOME').click()
  await expect(text(page, 'Hi Ana!')).toBeVisible()
  // A count of zero is also true of a page not yet drawn, which is why the greeting is awaited
  // first.
  await expect(text(page, /500 points|\$10 off/)).toHaveCount(0)
  await tab(page, 'ACCOUNT').click()
  await goBack(page)
  await expect(heading(page, 'Hi Ana')).toBeVisible()
  await expect(text(page, /500 points|\$10 off/)).toHaveCount(0)

  // The first press only opens the page that tells of the opt-out; the button of the same name
  // there does the joining.
  await press(page, 'Join Again')
  await expect(text(page, /^You have opted out/)).toBeVisible()
  await press(page, 'Join Again')
  await expect(text(page, '500 points')).toBeVisible()
  await goBack(page)
  await expect(points).toBeVisible()
  await expect(text(page, '$10 off')).toBeVisible()
  await tab(page, 'HOME').click()
  await expect(text(page, '$10 off')).toBeVisible()
})

test('the points for a quiz show as soon as a member has taken it', async ({ page, server }) => {
  await prepareShopper(page, server, { customer: 7001 })
  await page.goto('/')
  // Seeing 0 first proves that the old balance was loaded, so the 100 below must have replaced it
  // without a reload.
  await expect(button(page, 'You have 0 points')).toBeVisible()
  await takeQuiz(page)
  await press(page, 'See My Feed')
  await tab(page, 'ACCOUNT').click()
  await expect(button(page, 'You have 100 points')).toBeVisible()
})
