/*
 * Works the shop mainly by keyboard, and checks where the focus lands and what a screen reader
 * would be told. The local key helper sends a key to whatever has the focus and returns the name
 * of the control that has it next, which tests the real Tab order; a locator's own press focuses
 * its element first. The listening helper has to be called before the first page load, and hands
 * back a function to poll for the announcements. Two lists of cases are turned into tests by
 * loops.
 */
import type { Locator, Page } from '@playwright/test'
import { button, field, searchBar, tab, tiles } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

test.use({ isMobile: false, hasTouch: false, deviceScaleFactor: 1 })

const kCoats = '/shop/pindex/women-coats'

/** Presses a key, and names the control that has the focus once the page is drawn again. */
async function press(page: Page, key: string) {
  await page.keyboard.press(key)
  return page.evaluate(async () => {
    // The first callback runs before a frame is painted, the second only after that frame, so
    // focus moves made while drawing are done by then.
    for (let frame = 0; frame < 2; frame += 1) await new Promise(requestAnimationFrame)
    // With nothing focused the active element is the body, whose whole text comes back and matches
    // no expected name.
    return document.activeElement?.ariaLabel ?? document.activeElement?.textContent ?? ''
  })
}

/** Notes what is read out by itself: no search finds it in the page. */
async function listen(page: Page) {
  // Runs in each new document ahead of the page's own scripts, so the patch is there before the
  // app creates a shadow root. It also means that a reload starts with an empty list.
  await page.addInitScript(() => {
    const { attachShadow } = Element.prototype
    const readOut: string[] = []
    // Must be a plain function, because "this" is the element that gets the root.
    Element.prototype.attachShadow = function (options) {
      const root = attachShadow.call(this, options)
      // Each batch of changes adds the root's whole text as one entry, so the tests compare entire
      // announcements. The root is caught on creation, which works for closed ones too.
      new MutationObserver(() => readOut.push(root.textContent ?? '')).observe(root, {
        childList: true,
        subtree: true,
      })
      return root
    }
    Object.assign(window, { readOut })
  })
  // Each call copies the list as it stands at that moment, so it has to be polled.
  return () => page.evaluate(() => (window as unknown as { readOut: string[] }).readOut)
}

test('a wrong password is read out and leaves the focus on its button; a link answers to Enter', async ({
  page,
}) => {
  const readOut = await listen(page)
  await page.goto('/account/sign-in')
  await field(page, 'Email').fill('ana@shop.test')
  await field(page, 'Password').fill('Passw0rd2')
  await button(page, 'Sign In').press('Enter')
  await expect.poll(readOut).toContain('Incorrect email or password')
  await expect(button(page, 'Sign In')).toBeFocused()
  await page.getByRole('link', { name: 'Join Now' }).press('Enter')
  await expect(page).toHaveURL('/account/join')
})

test('a page behind the sign-in form is read out once it is in view', async ({ page, server }) => {
  const readOut = await listen(page)
  await page.goto('/account/favorites')
  await button(page, 'Sign In').press('Enter')
  // Both complaints about the empty form form a single entry, joined by a line break.
  await expect.poll(readOut).toContain('Please enter a valid email address\nPassword is required')
  // Joining the entries makes this a search within the texts; on the array it would only find an
  // entry equal to the word.
  expect((await readOut()).join()).not.toContain('favorites')
  await field(page, 'Email').fill('ana@shop.test')
  await field(page, 'Password').fill('Passw0rd1')
  await button(page, 'Sign In').press('Enter')
  await expect.poll(readOut).toContain("You don't have any favorites yet!")

  // The browser keeps its token while the server forgets it, so the reload is met with a refusal.
  server.sandbox.world.customerTokens.clear()
  await page.reload()
  await expect.poll(readOut).toContain('Your session has ended. Please sign in again.')
})

test('the keys lead from the choice to the purchase, and what it changes is read out', async ({ page }) => {
  const readOut = await listen(page)
  await page.goto('/product/107')
  await button(page, 'Increase').press('Enter')
  await expect.poll(readOut).toContain('2')
  expect(await press(page, 'Tab')).toBe('Buy It Now')
  expect(await press(page, 'Tab')).toBe('Add to Bag')
  // No size has been chosen yet, so this opens the size dialog instead of filling the bag.
  await page.keyboard.press('Enter')
  await button(page, 'M').press('Enter')
  await expect(button(page, 'M')).toBeFocused()
  // Limited to the dialog, since the page behind has a button of the same name.
  await page.getByRole('dialog').getByRole('button', { name: 'Add to Bag' }).press('Enter')
  await expect.poll(readOut).toContain('Item has been added to your bag.')
})

test('the Tab key passes every product of a page before "Load More"', async ({ page }) => {
  await page.goto(kCoats)
  await tiles(page).first().focus()
  // Finds the first "Find Similar" after the focused element. The focus is looked up at each use,
  // so the locator moves on from tile to tile.
  const lastOfTile = page.locator(':focus').locator('xpath=following::*[@aria-label="Find Similar"][1]')
  let products = 0
  // Each pass jumps to the last control of the current tile and tabs out of it. With 50 tiles,
  // pass 49 lands on the last one and pass 50 on "Load More", which ends the loop with a count of
  // 50.
  for (let name = 'Open Product - '; name.startsWith('Open Product - '); products += 1) {
    await lastOfTile.focus()
    name = await press(page, 'Tab')
  }
  expect(products).toBeGreaterThanOrEqual(50)
  await expect(button(page, /^Load More/i)).toBeFocused()
})

test('the focus enters a product’s page, and comes back to its tile', async ({ page }) => {
  await page.goto(kCoats)
  // The second tile, so that a focus that merely falls back to the start of the list does not
  // pass.
  const tile = tiles(page).nth(1)
  const name = (await tile.getAttribute('aria-label'))!
  await tile.press('Enter')
  await expect(button(page, 'Add to Bag').first()).toBeVisible()
  await expect(page).toHaveTitle(/.+ \| Corvane$/)
  await expect(page.locator('button:focus')).toBeVisible()
  await button(page, 'Go Back').press('Enter')
  await expect(button(page, name)).toBeFocused()
})

test('the Tab key passes over what lies hidden behind a row', async ({ page, server }) => {
  await prepareShopper(page, server, { cart: { 10101: 1 } })
  await page.goto('/bag')
  await expect(button(page, 'Edit')).toBeVisible()
  await expect(tab(page, 'CART')).toHaveAccessibleName('Bag, 1 item')
  await page.getByRole('tab', { name: 'Open Tab - Saved for Later' }).focus()
  // The exact name shows that no hidden control took a Tab stop between the tab and the product.
  expect(await press(page, 'Tab')).toBe('Open Product - Acme Silk Dress')
})

/**
 * Each row holds the words for the test's title, the page, the control that opens the sheet and
 * the button pressed in it. The size opener is matched by the start of its name, as the rest
 * changes with the choice.
 */
const kSheets: [string, string, (page: Page) => Locator, string][] = [
  ['a sort', kCoats, (page) => page.getByRole('menu'), 'Newest'],
  ['a size', '/product/107', (page) => page.getByRole('button', { name: /^Size: / }), 'M'],
  ['a sheet that was closed', kCoats, (page) => button(page, 'Filter - Price'), 'Close'],
  ['a modal', kCoats, (page) => button(page, 'Filter - Brand'), 'Close'],
]
for (const [what, link, opener, choice] of kSheets) {
  test(`after ${what} the focus is back where it was`, async ({ page }) => {
    await page.goto(link)
    await opener(page).press('Enter')
    await button(page, choice).press('Enter')
    // Choosing a size leaves the sheet open, unlike the other choices, so it is closed separately.
    if (choice === 'M') await button(page, 'Close').press('Enter')
    await expect(page.getByRole('dialog')).toBeHidden()
    await expect(opener(page)).toBeFocused()
  })
}

test('the focus stays with a filter that is set and cleared', async ({ page }) => {
  await page.goto(kCoats)
  await button(page, 'Filter - Brand').press('Enter')
  await searchBar(page).focus()
  expect(await press(page, 'Tab')).toBe('Cancel Search')
  await button(page, 'Acme').press('Enter')
  await button(page, 'Apply').press('Enter')
  // The filter's name changes from "Brand" to the chosen value, so the focus has to survive the
  // renaming, and again when it is cleared.
  await expect(button(page, 'Filter - Acme')).toBeFocused()
  await button(page, 'Clear Filter - Acme').press('Enter')
  await expect(button(page, 'Filter - Brand')).toBeFocused()
})

test('the focus is on "Try Again" again when that has failed', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'commerce', status: 500 })
  await page.goto('/product/107')
  const retry = button(page, 'Try Again')
  await expect(retry).toBeVisible()
  // The second failure is held back so that the button is seen to vanish; ending the faults lets
  // it through, and the button returns.
  await sandbox.fault({ service: 'commerce', status: 500, hold: true })
  await retry.press('Enter')
  await expect(retry).toBeHidden()
  await sandbox.endFaults()
  await expect(retry).toBeFocused()
})

test('the focus stays in a page that "Try Again" has brought, until its next one fails', async ({
  page,
  sandbox,
}) => {
  await sandbox.fault({ service: 'pages', drop: true })
  await page.goto('/external?uri=/policies/privacy-policy')
  const retry = button(page, 'Try Again')
  await expect(retry).toBeVisible()
  await sandbox.endFaults()
  await retry.press('Enter')
  const link = page.frameLocator('iframe').getByRole('link', { name: 'Questions and answers' })
  await expect(link).toBeVisible()
  await link.focus()
  // The app is drawn anew around the frame, which a key without an effect waits for.
  await page.setViewportSize({ width: 600, height: 600 })
  await press(page, 'Shift')
  // Seen from the outer page, a focus inside a frame belongs to the frame element.
  await expect(page.locator('iframe')).toBeFocused()

  await sandbox.fault({ service: 'pages', drop: true })
  // Enter goes to the link focused inside the frame, and the page it leads to is dropped.
  await page.keyboard.press('Enter')
  await expect(retry).toBeFocused()
})

test('after a search is given up the keys lead on to the brands', async ({ page }) => {
  await page.goto('/brands/list')
  await page.getByRole('link', { name: 'Go back' }).focus()
  expect(await press(page, 'Tab')).toBe('Search Bar')
  // Reaching the field by Tab opens the search, and its cancel button must exist before the next
  // Tab.
  await expect(button(page, 'Cancel Search')).toBeVisible()
  expect(await press(page, 'Tab')).toBe('Cancel Search')
  await page.keyboard.press('Enter')
  await expect(button(page, 'Go to Letter - A')).toBeFocused()
})

test('the focus goes around the buttons of an alert', async ({ page, server }) => {
  await prepareShopper(page, server, { customer: 7002 })
  await page.goto('/account')
  await button(page, 'Delete Now').press('Enter')
  await expect(page.getByRole('dialog', { name: 'Delete Account?' })).toBeVisible()
  await expect(button(page, 'Cancel')).toBeFocused()
  expect(await press(page, 'Tab')).toBe('Delete Account')
  // With two buttons, the second Tab has to wrap around to the first.
  expect(await press(page, 'Tab')).toBe('Cancel')
})

test('sizes tell which is chosen and which is sold out', async ({ page }) => {
  await page.goto('/product/107')
  await button(page, 'Size: S').click()
  await expect(page.getByRole('dialog')).toHaveAccessibleName(/Size/)
  await expect(button(page, 'S')).toHaveAttribute('aria-pressed', 'true')
  await button(page, 'Close').focus()
  expect(await press(page, 'Tab')).toBe('S')
  // The state is given as a description, which leaves the button's name just the size.
  await expect(button(page, 'L')).toHaveAccessibleDescription('Sold Out')
  await expect(button(page, 'M')).toHaveAccessibleDescription('')
})

for (const [link, name] of [
  ['/shop', 'Search Bar'],
  ['/account/sign-in', 'Email'],
] as const) {
  test(`the field "${name}" shows that it has the focus`, async ({ page }) => {
    await page.goto(link)
    const field = page.getByRole('textbox', { name, exact: true })
    // Outline and border are read together, so a change in either counts as a visible mark.
    const edge = () =>
      field.evaluate(
        (input) => `${getComputedStyle(input).outlineWidth} ${getComputedStyle(input).borderColor}`,
      )
    const atRest = await edge()
    await field.focus()
    await expect.poll(edge).not.toBe(atRest)
  })
}

test('each page has a title of its own', async ({ page }) => {
  await page.goto('/brands')
  await expect(page).toHaveTitle('A - Z | Corvane')
  await page.getByTestId('HOME_TAB').click()
  await expect(page).toHaveTitle('Corvane')
})
