import type { Page } from '@playwright/test'
import { button, press } from './find.ts'
import { expect, test } from './fixtures.ts'
import { dragByFinger, dragByMouse } from './gestures.ts'

const search = 'GET /search'
const kWomen = '/shop/pindex/women'

const chip = (page: Page, label: string) => button(page, `Filter - ${label}`)
const minPrice = (page: Page) => page.getByRole('textbox', { name: 'Min Price' })
const maxPrice = (page: Page) => page.getByRole('textbox', { name: 'Max Price' })

type Choice = {
  facet: string
  path?: string
  choose: (page: Page) => Promise<void>
  label: string
  filter: string
}

const kChoices: Choice[] = [
  {
    facet: 'Brand',
    async choose(page) {
      const field = page.getByPlaceholder('Search any brand')
      await press(page, 'Acme')
      await field.fill('none')
      await press(page, 'Cancel Search', 'Bolt')
      await field.fill('cor')
      await press(page, 'Corda')
    },
    label: 'Acme + 2',
    filter: 'Brand|Acme~Bolt~Corda',
  },
  {
    facet: 'Size',
    path: '/shop/pindex/women-dresses',
    choose: (page) => press(page, 'Filter - Size', 'L', 'S', 'M', 'L'),
    label: 'S + 1',
    filter: 'Size|S~M',
  },
  {
    facet: 'Condition',
    choose: (page) => press(page, 'Preowned - Good'),
    label: 'Preowned - Good',
    filter: 'ProductCondition|Preowned - Good',
  },
  {
    facet: 'Luxe',
    choose: (page) => page.getByRole('radio', { name: 'Show Only Luxe' }).click(),
    label: 'Show Only Luxe',
    filter: 'BrandType|1',
  },
  {
    facet: 'Color',
    async choose(page) {
      await page.getByRole('tab', { name: 'Open Tab - Preset' }).click()
      await press(page, 'Filter - Red')
    },
    label: 'red',
    filter: 'color|red',
  },
]
for (const { facet, path = kWomen, choose, label, filter } of kChoices) {
  test(`a choice of ${facet} narrows the listing until it is given up`, async ({ page, sandbox }) => {
    await sandbox.data({ flags: [{ id: 'show-luxe-filter', value: true }] })
    const own = `Category/Handle|${path.split('/').at(-1)}`
    await page.goto(path)
    await chip(page, facet).click()
    await choose(page)
    await button(page, 'Apply').click()
    await expect(chip(page, label)).toBeVisible()
    expect((await sandbox.lastRequest('partner', search))?.query.filter).toBe(`${own},${filter}`)

    await button(page, `Clear Filter - ${label}`).click()
    await expect(chip(page, facet)).toBeVisible()
    expect((await sandbox.lastRequest('partner', search))?.query.filter).toBe(own)
  })
}

test('a chip with a single letter still opens its filter', async ({ page }) => {
  await page.goto('/shop/pindex/women-dresses')
  await press(page, 'Filter - Size', 'Filter - Size', 'M', 'Apply', 'Filter - M')
  await expect(chip(page, 'Size')).toBeVisible()
})

test('down the categories, and back to the listing’s own', async ({ page, sandbox }) => {
  await page.goto(kWomen)
  await chip(page, 'Category').click()
  await press(page, 'Open Category - Dresses', 'Go Back', 'Open Category - Dresses')
  await expect(button(page, 'Filter - Slip Dresses')).toBeVisible()
  await press(page, 'Filter - All in Dresses')

  await expect(chip(page, 'Dresses')).toBeVisible()
  await expect(chip(page, 'Size')).toBeVisible()
  const filter = 'Category/Handle|women,Category/Handle|women-dresses'
  expect(await sandbox.lastRequest('partner', search)).toMatchObject({ query: { filter } })

  await press(page, 'Filter - Size', 'Filter - Size', 'M', 'Apply')
  await expect(chip(page, 'M')).toBeVisible()

  await press(page, 'Clear Filter - Dresses')
  await expect(chip(page, 'Category')).toBeVisible()
  expect((await sandbox.lastRequest('partner', search))?.query.filter).toBe('Category/Handle|women,Size|M')
  await press(page, 'Clear Filter - M')
  await expect(chip(page, 'M')).toHaveCount(0)
  await expect(chip(page, 'Category')).toBeVisible()
  await expect(chip(page, 'Size')).toHaveCount(0)
  expect((await sandbox.lastRequest('partner', search))?.query.filter).toBe('Category/Handle|women')
})

test('brands that a search brought and those chosen beside them are one choice', async ({
  page,
  sandbox,
}) => {
  await page.goto('/shop')
  await page.getByRole('textbox', { name: 'Search Bar' }).fill('acme')
  await press(page, 'Acme')
  await chip(page, 'Acme').click()
  await press(page, 'Bolt', 'Apply')
  await expect(chip(page, 'Acme + 1')).toBeVisible()
  expect((await sandbox.lastRequest('partner', search))?.query.filter).toBe('Brand|Acme~Bolt')
  await press(page, 'Clear Filter - Acme + 1')
  await expect(chip(page, 'Brand')).toBeVisible()
  expect((await sandbox.lastRequest('partner', search))?.query.filter).toBeUndefined()
})

test('a filter that is open while the listing loads again keeps what changed under it', async ({
  page,
  sandbox,
}) => {
  await page.goto('/shop/pindex?term=linen')
  await chip(page, 'Brand').waitFor()
  await sandbox.fault({ service: 'partner', operation: search, hold: true })
  await page.getByRole('menu', { name: 'Sort Method - Trending' }).click()
  await press(page, 'Newest')
  await chip(page, 'Brand').click()
  await press(page, 'Acme')
  await sandbox.endFaults()
  await expect.poll(() => page.getByLabel('Sort Method - Newest').count()).toBe(1)
  await press(page, 'Apply')
  await expect(chip(page, 'Acme')).toBeVisible()
  expect((await sandbox.lastRequest('partner', search))?.query).toMatchObject({
    term: 'linen',
    sort: 'CreateDate desc',
    filter: 'Brand|Acme',
  })
})

test('what is given up of a link leaves the address, and does not come back', async ({ page, sandbox }) => {
  const filter = async () => (await sandbox.lastRequest('partner', search))?.query.filter
  await page.goto('/shop')
  await page.goto(`${kWomen}?filters=${encodeURIComponent('Brand|Acme~Bolt,Price|50-200')}`)
  await chip(page, 'Acme + 1').click()
  await press(page, 'Bolt', 'Apply')
  await expect(page).toHaveURL(`${kWomen}?filters=${encodeURIComponent('Brand|Acme,Price|50-200')}`)
  await press(page, 'Clear Filter - Acme', 'Clear Filter - $50 - $200')
  await expect(page).toHaveURL(kWomen)
  expect(await sandbox.requests('partner', search)).toHaveLength(4)

  await sandbox.forgetRequests()
  await page.reload()
  await expect.poll(filter).toBe('Category/Handle|women')
  await page.goBack()
  await expect(page).toHaveURL('/shop')
  await sandbox.forgetRequests()
  await page.goForward()
  await expect.poll(filter).toBe('Category/Handle|women')
})

const kPrices = [
  { typed: ['50', '200'], label: '$50 - $200', filter: 'Price|50-200', reopened: ['50', '200'] },
  { typed: ['300', '100'], label: '$100 - $300', filter: 'Price|100-300', reopened: ['100', '300'] },
  { typed: ['50', ''], label: '$50 - $500+', filter: 'Price|50-100000000000', reopened: ['50', '500+'] },
]
for (const { typed, label, filter, reopened } of kPrices) {
  test(`a price from "${typed[0]}" to "${typed[1]}"`, async ({ page, sandbox }) => {
    await page.goto(kWomen)
    await chip(page, 'Price').click()
    await minPrice(page).fill(typed[0]!)
    await maxPrice(page).fill(typed[1]!)
    await press(page, 'Apply')
    await chip(page, label).click()
    await expect(minPrice(page)).toHaveValue(reopened[0]!)
    await expect(maxPrice(page)).toHaveValue(reopened[1]!)
    expect((await sandbox.lastRequest('partner', search))?.query.filter).toBe(
      `Category/Handle|women,${filter}`,
    )
  })
}

test('the price slider follows finger, mouse and keys, and its fields follow it', async ({ page }) => {
  await page.goto(kWomen)
  await chip(page, 'Price').click()
  const low = page.getByRole('slider', { name: 'Lowest price' })
  const high = page.getByRole('slider', { name: 'Highest price' })
  const length = page.viewportSize()!.width - 48
  await expect(high).toHaveAttribute('aria-valuetext', '$500+')
  await high.click({ trial: true }) // waits until the sheet stands still

  // Downwards too, which would close the sheet anywhere else.
  await dragByFinger(page, high, -length / 2, 60)
  await expect(maxPrice(page)).toHaveValue('250')
  await dragByMouse(page, low, length / 5, 60)
  await expect(minPrice(page)).toHaveValue('100')
  await low.press('ArrowRight')
  await expect(minPrice(page)).toHaveValue('101')
  await dragByMouse(page, low, length, 0)
  await expect(minPrice(page)).toHaveValue('250')

  await maxPrice(page).fill('400')
  await expect(high).toHaveAttribute('aria-valuenow', '400')
  await high.press('End')
  await expect(maxPrice(page)).toHaveValue('500+')
  await maxPrice(page).press('End')
  await maxPrice(page).press('Backspace')
  await expect(maxPrice(page)).toHaveValue('50')
})

test('a color of one’s own, by finger, mouse and keys', async ({ page, sandbox }) => {
  await page.goto(kWomen)
  await chip(page, 'Color').click()
  const hue = page.getByRole('slider', { name: 'Hue' })
  const saturation = page.getByRole('slider', { name: 'Saturation' })
  await expect(saturation).toBeInViewport()
  await dragByMouse(page, saturation, 400, -400)
  await dragByFinger(page, hue, -400, 0)
  await press(page, 'Apply')
  await expect(chip(page, 'Custom')).toBeVisible()
  expect((await sandbox.lastRequest('partner', search))?.query.colorhex).toBe('#ff0000')

  await chip(page, 'Custom').click()
  await expect(button(page, 'Apply')).toBeDisabled()
  await hue.press('ArrowRight')
  await expect(button(page, 'Apply')).toBeEnabled()
  await hue.press('ArrowLeft')
  await expect(button(page, 'Apply')).toBeDisabled()

  await page.getByRole('tab', { name: 'Open Tab - Preset' }).click()
  await press(page, 'Filter - Blue', 'Apply')
  await expect(chip(page, 'blue')).toBeVisible()
  const { query } = (await sandbox.lastRequest('partner', search))!
  expect([query.colorhex, query.filter]).toEqual([undefined, 'Category/Handle|women,color|blue'])
})
