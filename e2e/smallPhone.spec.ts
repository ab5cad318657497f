import { button } from './find.ts'
import { expect, test } from './fixtures.ts'

test.use({ viewport: { width: 320, height: 568 } })

const kWhole = { ratio: 0.99 }

test('the filters show their buttons, and the chip of what was applied comes into view', async ({ page }) => {
  await page.goto('/shop/pindex/women-dresses')
  await button(page, 'Filter - Price').click()
  await expect(button(page, 'Clear')).toBeInViewport(kWhole)
  await page.keyboard.press('Escape')
  await expect(button(page, 'Clear')).toHaveCount(0)

  await button(page, 'Filter - Color').click()
  await expect(button(page, 'Clear')).toBeInViewport(kWhole)
  await page.getByRole('tab', { name: 'Open Tab - Preset' }).click()
  await button(page, 'Filter - Red').click()
  await button(page, 'Apply').click()
  await expect(button(page, 'Filter - red')).toBeInViewport(kWhole)
})

test('the searches by color and by photo fit', async ({ page }) => {
  await page.goto('/shop/search-color')
  await expect(button(page, 'Apply')).toBeInViewport(kWhole)
  await page.goto('/shop/search-photo')
  for (const sample of ['Blouse', 'Shirt']) await expect(button(page, sample)).toBeInViewport(kWhole)
})
