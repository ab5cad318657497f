import type { Locator, Page } from '@playwright/test'
import sharp from 'sharp'
import { expect, test } from './fixtures.ts'
import { touch } from './gestures.ts'
import { prepareShopper } from './shopper.ts'

const kLimit = 'You’ve reached the limit of items in your bag'
const kAdded = 'Item has been added to your bag.'

const inPage = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first()
const inSheet = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true })

test('the first press shows the sizes, the second one buys the chosen one', async ({ page, sandbox }) => {
  await page.goto('/product/101')
  await inPage(page, 'Add to Bag').click()
  await expect(page.getByText("Select Women's Clothing Size")).toBeVisible()
  expect(await sandbox.requests('commerce', 'cartCreate')).toEqual([])

  await inSheet(page, 'M').click()
  await inSheet(page, 'Add to Bag').click()
  await expect(page.getByText(kAdded)).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByLabel('Go to Bag').locator('..')).toHaveText('1')
  const [order, ...others] = await sandbox.requests('commerce', 'cartCreate')
  expect(order?.body.variables.input.lines).toMatchObject([
    { merchandiseId: 'gid://shopify/ProductVariant/10102', quantity: 1 },
  ])
  expect(others).toEqual([])
})

test('prices are those of the chosen color alone, and its picture comes into view', async ({ page }) => {
  await page.goto('/product/102')
  const firstPicture = page.getByLabel('Zoom into image').first()
  const headline = page.getByRole('heading', { name: 'Wool Coat' }).locator('..')
  await expect(headline).toContainText('$66.67$100.0034% OFF')
  await expect(firstPicture).toBeInViewport({ ratio: 0.9 })

  await page.getByLabel('Select Color Camel').click()
  await expect(headline).toHaveText(/Wool Coat\$120\.00or 4 payments of \$30\.00$/)
  await expect(firstPicture).not.toBeInViewport()
})

test('the picture of a color comes into view from however far away', async ({ page, sandbox }) => {
  const Color = ['Red', 'Blue', 'Green', 'Black', 'Brown', 'Pink', 'Navy', 'White']
  await sandbox.data({ products: [{ id: 5102, title: 'Wrap Dress', options: { Color } }] })
  const isInFront = async (color: string) => {
    const box = await page.locator(`img[src*="5102-${color}"]`).first().boundingBox()
    return Math.abs(box?.x ?? Number.NaN) < 80
  }
  await page.goto(`/product/5102?preselection=${encodeURIComponent('gid://shopify/ProductVariant/510208')}`)
  await expect.poll(() => isInFront('white')).toBe(true)
  for (const color of ['Red', 'Navy']) {
    await page.getByLabel(`Select Color ${color}`).click()
    await expect.poll(() => isInFront(color.toLowerCase())).toBe(true)
  }
})

test('a size that is gone can be looked at, but not bought', async ({ page }) => {
  await page.goto('/product/107')
  await inPage(page, 'Size: S').click()
  await inSheet(page, 'L').click()
  await expect(page.getByRole('dialog').getByText('Select a different size/color option')).toBeVisible()
  await page.getByRole('dialog').getByLabel('Close', { exact: true }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByText('Sold Out')).toBeVisible()
  for (const name of ['Add to Bag', 'Buy It Now']) await expect(inPage(page, name)).toHaveCount(0)
})

test('options that are still open are asked for one after the other', async ({ page, sandbox }) => {
  const options = { Color: ['Red'], Size: ['S', 'M'], Length: ['Short', 'Long'] }
  await sandbox.data({ products: [{ id: 501, options, stock: 0 }] })
  // A shop that does not tell its stock leaves more to find out.
  await page.route('**/graphql.json', async (route) => {
    const answer = await (await route.fetch()).text()
    await route.fulfill({ body: answer.replaceAll(/"(totalInventory|quantityAvailable)":0/g, '"$1":null') })
  })
  await page.goto('/product/501')
  await inPage(page, 'Add to Bag').click()
  await expect(inSheet(page, 'Add to Bag')).toBeDisabled()
  await inSheet(page, 'M').click()
  await inSheet(page, 'Add to Bag').click()
  await expect(page.getByText('Select Length', { exact: true })).toBeVisible()
  await inSheet(page, 'Long').click()
  await expect(page.getByRole('dialog').getByText('Sold Out')).toBeVisible()
})

test('what limits an order is said, and holds for both ways to buy', async ({ page, sandbox }) => {
  await sandbox.data({ products: [{ id: 502, tags: ['limit:1'] }] })
  await page.goto('/product/502')
  await inPage(page, 'Add to Bag').click()
  await expect(page.getByText(kAdded)).toBeVisible()
  await expect(page.getByLabel('Go to Bag').locator('..')).toHaveText('1')
  for (const name of ['Add to Bag', 'Buy It Now']) await expect(inPage(page, name)).toBeDisabled()
  expect(await sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
})

test('a full cart takes nothing more', async ({ page, server, sandbox }) => {
  await sandbox.data({ products: [{ id: 503, stock: 500, options: { Size: ['S'] } }] })
  await prepareShopper(page, server, { cart: { 50301: 30 } })
  await page.goto('/product/503')
  await expect(page.getByLabel('Go to Bag').locator('..')).toHaveText('30')
  const refusals = async () => (await sandbox.records('device')).filter(({ call }) => call === 'haptic')
  for (const [place, name] of ['Buy It Now', 'Add to Bag'].entries()) {
    await inPage(page, name).click()
    await expect(page.getByText(kLimit)).toBeVisible()
    await expect.poll(refusals).toHaveLength(place + 1)
  }
})

for (const name of ['Add to Bag', 'Buy It Now']) {
  test(`"${name}" says that the goods have sold out since the page was opened`, async ({ page, sandbox }) => {
    await page.goto('/product/107')
    await inPage(page, 'Size: S').click()
    await inSheet(page, 'M').click()
    await sandbox.data({ products: [{ id: 107, variants: [{ id: 10702, stock: 0 }] }] })
    await inSheet(page, name).click()
    await expect(page.getByText('Sold Out')).toBeVisible()
    await expect(page.getByText('Select a different size/color option')).toBeVisible()
    await expect(inPage(page, 'Size: M')).toBeVisible()

    await page.goto('/product/104')
    await expect(inPage(page, name)).toBeEnabled()
    await sandbox.data({ products: [{ id: 104, stock: 0 }] })
    await inPage(page, name).click()
    await expect(page.getByText('Sold Out')).toBeVisible()
    await expect(page.getByText('Select a different size/color option')).toHaveCount(0)
  })
}

test('what is refused in the size sheet is said where it can be read', async ({ page, sandbox }) => {
  await sandbox.data({ products: [{ id: 504, stock: 1, options: { Size: ['S', 'M'] } }] })
  await page.goto('/product/504')
  await inPage(page, 'Add to Bag').click()
  await inSheet(page, 'M').click() // Twice at one spot would pass for a double tap.
  await inSheet(page, 'Add to Bag').click()
  await expect(page.getByText(kAdded)).toBeVisible()
  await inPage(page, 'Size: M').click()
  await inSheet(page, 'Add to Bag').click()
  await expect(page.getByText(kLimit)).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('one purchase runs at a time, whatever else is pressed', async ({ page, sandbox }) => {
  await page.goto('/product/104')
  await sandbox.fault({ service: 'commerce', operation: 'cartCreate', hold: true })
  await inPage(page, 'Add to Bag').click()
  await inPage(page, 'Buy It Now').click()
  await inPage(page, 'Add to Bag').click()
  await sandbox.endFaults()
  await expect(page.getByText(kAdded)).toBeVisible()
  expect(await sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
  await expect(page).toHaveURL('/product/104')
})

const failures = [
  {
    what: 'the points',
    fault: { service: 'partner', operation: 'GET /partner/loyalty/product-potential' },
    works: true,
  },
  { what: 'fit advice', fault: { service: 'fit' }, works: true },
  { what: 'the commerce service', fault: { service: 'commerce', operation: 'cartCreate' }, works: false },
]
for (const { what, fault, works } of failures) {
  test(`when ${what} fails, an item ${works ? 'still goes' : 'does not go'} into the cart`, async ({
    page,
    sandbox,
  }) => {
    await page.goto('/product/104')
    await expect(inPage(page, 'Add to Bag')).toBeVisible()
    await sandbox.fault({ ...fault, status: 500 })
    await inPage(page, 'Add to Bag').click()
    // First what goes by itself after three seconds.
    if (works) await expect(page.getByText(kAdded)).toBeVisible()
    const haptics = async () =>
      (await sandbox.records('device')).flatMap(({ call, args }) => (call === 'haptic' ? args : []))
    await expect.poll(haptics).toEqual([works ? 'notificationSuccess' : 'notificationError'])
    if (!works) return expect(page.getByText(kAdded)).toHaveCount(0)
    await expect
      .poll(async () => (await sandbox.records('push')).map(({ args }) => args[0]?.eventName))
      .toContain('added_to_cart')
    expect(await haptics()).toHaveLength(1)
  })
}

test('an item bought at once leaves the cart as it is', async ({ page, sandbox }) => {
  await page.goto('/product/104')
  await inPage(page, 'Buy It Now').click()
  await expect(page).toHaveURL('/bag')
  expect(await sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
  await expect(page.getByTestId('CART_TAB')).toHaveText('')
})

test('the page opens with what the tile showed', async ({ page, sandbox }) => {
  await page.goto('/shop/pindex?term=wool%20coat%20acme')
  const tile = page.getByLabel('Open Product - Wool Coat')
  await expect(tile.first()).toBeVisible()
  await sandbox.fault({ service: 'commerce', hold: true })
  await tile.first().click()
  await expect(page).toHaveURL('/product/102')
  await expect(tile.first()).toBeHidden()
  const price = page.getByText('$66.67').filter({ visible: true }).first()
  await expect(price).toBeVisible()
  await expect(inPage(page, 'Add to Bag')).toHaveCount(0)
  const before = await price.boundingBox()
  await sandbox.endFaults()
  await expect(inPage(page, 'Add to Bag')).toBeVisible()
  expect(await price.boundingBox()).toEqual(before)
})

test('points that arrive late move nothing', async ({ page, sandbox }) => {
  const operation = 'GET /partner/loyalty/product-potential'
  await sandbox.fault({ service: 'partner', operation, hold: true })
  await page.goto('/product/102')
  await expect(page.getByText('Ships and sold by Acme')).toBeVisible()
  const shipping = page.getByText('Usually ships within')
  const before = await shipping.boundingBox()
  await sandbox.endFaults()
  await expect(page.getByText('100 points')).toBeVisible()
  expect(await shipping.boundingBox()).toEqual(before)

  await sandbox.fault({ service: 'partner', operation, hold: true })
  await page.getByLabel('Select Color Camel').click()
  await expect(page.getByText('$120.00')).toBeVisible()
  await expect(page.getByText('100 points')).toHaveCount(0)
  await sandbox.endFaults()
  await expect(page.getByText('360 points')).toBeVisible()
})

test('a link may name the variant', async ({ page }) => {
  await page.goto(`/product/107?preselection=${encodeURIComponent('gid://shopify/ProductVariant/10703')}`)
  await expect(inPage(page, 'Size: L')).toBeVisible()
  await expect(page.getByText('Sold Out')).toBeVisible()
})

test('a failed load can be tried again, a missing product says so', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'commerce', operation: 'product', status: 500, times: 1 })
  await page.goto('/product/101')
  await page.getByText('Try Again').click()
  await expect(page.getByRole('heading', { name: 'Silk Dress' })).toBeVisible()

  for (const path of ['190', 'no-such-handle']) {
    await page.goto(`/product/${path}`)
    await expect(page.getByText("Sorry, we couldn't find the page you were looking for.")).toBeVisible()
  }
})

test('marketing hears of a view when the product is there, and of each return', async ({ page, sandbox }) => {
  const views = async () =>
    (await sandbox.records('links')).filter(({ args }) => args[0] === 'ViewItem').length
  await page.goto('/product/101')
  await expect.poll(views).toBe(1)
  await page.getByLabel('Go to Bag').click()
  await expect(page).toHaveURL('/bag')
  expect(await views()).toBe(1)
  await page.goBack()
  await expect.poll(views).toBe(2)
})

test('a product that is opened a second time costs what the shop says by then', async ({ page, sandbox }) => {
  await page.goto('/product/101')
  await expect(page.getByText('$87.50')).toBeVisible()
  await page
    .getByRole('button', { name: /^Open Product/ })
    .first()
    .click()
  await expect(page).not.toHaveURL(/101/)
  await sandbox.data({ products: [{ id: 101, price: 60 }] })
  const again = page.getByRole('button', { name: 'Open Product - Silk Dress' }).filter({ visible: true })
  // Where the last press was, it would count as the second half of a double tap.
  await again.first().click({ position: { x: 40, y: 40 } })
  await expect(page).toHaveURL(/101/)
  await expect(page.getByText('or 4 payments of $15.00')).toBeVisible()
})

test('guests see nothing of a product for members', async ({ page }) => {
  await page.goto('/?link=corvane%3A%2F%2Fproduct%2F113')
  await expect(page.getByText('Sign In to Unlock')).toBeVisible()
  await expect(page.getByText('Evening Cape')).toHaveCount(0)
  await page.getByLabel('Go Back').last().click()
  await expect(page).toHaveURL('/')

  await page.goto('/product/113')
  await page.getByLabel('Email').fill('ada@shop.test')
  await page.getByLabel('Password', { exact: false }).first().fill('Passw0rd1')
  await page.getByRole('button', { name: 'Sign In', exact: true }).click()
  await expect(page.getByRole('heading', { name: 'Evening Cape' })).toBeVisible()
})

test('pictures open to be looked at closely', async ({ page }) => {
  await page.goto('/product/102')
  await page.getByLabel('Zoom into image').first().click()
  const picture = page.getByRole('dialog').getByRole('img').first()
  const width = async () => (await picture.boundingBox())?.width
  await expect.poll(width).toBe(390)

  await page.mouse.move(195, 400)
  await page.mouse.wheel(0, -200)
  await expect.poll(width).toBeGreaterThan(600)
  await page.keyboard.press('-')
  await page.keyboard.press('-')
  await page.keyboard.press('-')
  await expect.poll(width).toBe(390)

  await pinch(page, 40, 160)
  await expect.poll(width).toBeGreaterThan(800)
  await page.keyboard.press('ArrowRight')
  await expect(picture).not.toBeInViewport()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('the ways back and to the bag can be seen on a black picture', async ({ page }) => {
  const black = { width: 8, height: 10, channels: 3, background: 'black' } as const
  const body = await sharp({ create: black }).png().toBuffer()
  await page.route('**/images/products/**', (route) => route.fulfill({ body, contentType: 'image/png' }))
  await page.goto('/product/120')
  const look = async (locator: Locator) => sharp(await locator.screenshot()).stats()
  const picture = page.getByLabel('Zoom into image').first().getByRole('img')
  await expect.poll(async () => (await look(picture)).dominant.r).toBeLessThan(20)
  for (const name of ['Go Back', 'Go to Bag'])
    expect((await look(page.getByLabel(name))).channels[0]?.max).toBeGreaterThan(150)
})

test('similar goods are looked for with the picture in view', async ({ page, sandbox }) => {
  await page.goto('/product/102')
  const second = page.getByLabel('Zoom into image').nth(1)
  await expect(second).toBeInViewport()
  // The finger rests before it leaves: a flick may go further.
  await touch(page, [300, -180], (x) => [{ x: Math.max(x, 60), y: 300 }])
  await expect(second).toBeInViewport({ ratio: 1 })
  await page.getByRole('button', { name: 'Find Similar' }).click()
  await expect(page.getByText('Similar Items')).toBeVisible()
  const photo = await sandbox.lastRequest('images', 'GET /products/102-black-near_100x.jpg')
  expect(photo?.status).toBe(200)
})

/** Two fingers move apart around the middle of the screen. */
const pinch = (page: Page, from: number, to: number) =>
  touch(page, [from, to], (way) => [
    { x: 195 - way, y: 400, id: 1 },
    { x: 195 + way, y: 400, id: 2 },
  ])
