/*
 * Doubles the browser's default letter size and looks for texts that no longer fit. The search for
 * cut texts runs inside the page, so it can use nothing from this module, and it returns the texts
 * themselves, which a failed comparison with an empty list then names. It measures only once, so
 * the tests first wait for the content they are about. Typed values are checked separately,
 * against the title of their field.
 */
import type { Page } from '@playwright/test'
import { field, press, searchBar } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

/** Texts of which a part is cut off, or that run out of the window. What can be scrolled into view does not count. */
const findCutTexts = () =>
  [...document.querySelectorAll('[dir="auto"]')]
    .filter((text) => text.checkVisibility({ visibilityProperty: true, opacityProperty: true }))
    .filter((text) => {
      // A range measures the text itself, which can be larger than the element that holds it.
      const range = document.createRange()
      range.selectNodeContents(text)
      const { top, right, bottom } = range.getBoundingClientRect()
      let frame = text.parentElement
      while (frame && !/hidden|auto|scroll/.test(getComputedStyle(frame).overflow))
        frame = frame.parentElement
      // Without a clipping ancestor only the window's right edge counts. One that scrolls ends the
      // check, as its content can be reached.
      if (!frame || getComputedStyle(frame).overflow !== 'hidden') return right > innerWidth && !frame
      // Two pixels are tolerated: in a box that ends at 140, a text reaching 141 passes and one
      // reaching 143 is reported.
      const box = frame.getBoundingClientRect()
      // What is folded away is not cut.
      return box.height > 1 && (top < box.top - 2 || bottom > box.bottom + 2)
    })
    .map(({ textContent }) => textContent)

/** How far the middle of what was typed is below the title on the field's border, against half a letter's height */
async function expectReadable(page: Page, name: string, value: string) {
  await expect(field(page, name)).toHaveValue(value)
  const room = () =>
    field(page, name).evaluate((input) => {
      const title = input.parentElement!.querySelector('[aria-hidden] [dir="auto"]')!.getBoundingClientRect()
      const { top, height } = input.getBoundingClientRect()
      // With a top of 100, a height of 80 and letters of 32, the typed text starts near 129; a
      // title ending at 120 leaves about 9 pixels.
      return top + height / 2 - Number.parseFloat(getComputedStyle(input).fontSize) / 3 - title.bottom
    })
  await expect.poll(room).toBeGreaterThan(0)
}

test.describe('with letters of twice the usual size', () => {
  test.beforeEach(async ({ devTools }) => {
    // The usual size is 16, and sizes given in fixed pixels do not follow this setting.
    await devTools.send('Page.setFontSizes', { fontSizes: { standard: 32 } })
  })

  test('a guest can read the way from the search into the bag', async ({ page, server }) => {
    await prepareShopper(page, server, { cart: { 10101: 1, 11201: 2 } })
    await page.goto('/shop')
    await searchBar(page).fill('dre')
    await expect(page.getByText('View All Results')).toBeVisible()
    expect(await page.evaluate(findCutTexts)).toEqual([])

    await page.goto('/product/107')
    await press(page, 'Size: S')
    await expect(page.getByRole('dialog')).toBeVisible()
    expect(await page.evaluate(findCutTexts)).toEqual([])

    await page.goto('/bag')
    await expect(page.getByText('Estimated Tax')).toBeVisible()
    expect(await page.evaluate(findCutTexts)).toEqual([])
  })

  test('what is typed stays clear of the title of its field', async ({ page, server }) => {
    await page.goto('/account/sign-in')
    await field(page, 'Email').fill('ana@shop.test')
    await expectReadable(page, 'Email', 'ana@shop.test')
    expect(await page.evaluate(findCutTexts)).toEqual([])

    await prepareShopper(page, server, { customer: 7002 })
    await page.goto('/account/address-book')
    await press(page, /201 555-0123/)
    // The value comes from the saved address, so the helper's wait for it also waits for the form
    // to be filled.
    await expectReadable(page, 'City', 'San Diego')
    expect(await page.evaluate(findCutTexts)).toEqual([])
  })
})
