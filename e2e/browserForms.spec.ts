import { expect, test } from './fixtures.ts'

test('without a share sheet the link of a product is copied', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.addInitScript('delete Navigator.prototype.share')
  await page.goto('/product/101')
  await page.getByText('Share Item').click()
  await expect(page.getByText('Link copied')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/links\.localhost/)
})

test('a line stands in for the message of the pay-later service', async ({ page }) => {
  await page.goto('/product/101')
  await expect(page.getByText('or 4 payments of $21.88')).toBeVisible()
})

test('a missing camera is said to be missing', async ({ page }) => {
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotFoundError'))
  })
  await page.goto('/shop/search-photo')
  await page.getByRole('button', { name: 'Take Photo' }).click()
  await expect(page.getByRole('alert')).toContainText('No camera was found')
})
