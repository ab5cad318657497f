import type { Page } from '@playwright/test'
import type { sandboxControl } from '../test/control.ts'
import { button, kFailure, press, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { comeBack, prepareShopper, runClockUntil, stopClock } from './shopper.ts'

const kRemoved = 'You removed this item from your bag.'
const kAdded = 'Item has been added to your bag.'
const kLimit = 'You’ve reached the limit of items in your bag'
const kReward = 'You have a $10 off reward available. Apply at checkout on your next purchase.'

const kAna = 7002
const dressM = 10102
const tote = 10401
const heels = 10501
const lamp = 11501
const frame = 11601
const socks = 11701

const remove = (page: Page, title: string) => button(page, `Remove from Bag - ${title}`)
const badge = (page: Page) => page.getByTestId('CART_TAB')
const lines = (page: Page) => page.getByRole('button', { name: /^Remove from Bag/ })

test('a removed line can be brought back for three seconds', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { cart: { [dressM]: 2, [tote]: 1 } })
  await page.clock.install()
  await page.goto('/bag')
  await expect(lines(page)).toHaveCount(2)
  await stopClock(page)
  await remove(page, 'Acme Silk Dress').click()
  await expect(page.getByText(kRemoved)).toBeVisible()
  await expect(badge(page)).toHaveText('1')
  await button(page, 'Undo').click()
  await expect(page.getByText('Qty: 2')).toBeVisible()
  await expect(badge(page)).toHaveText('3')

  await remove(page, 'Acme Silk Dress').click()
  await expect(button(page, 'Undo')).toBeVisible()
  await page.clock.runFor(2000)
  // Each removal has its own three seconds.
  await remove(page, 'Bolt Canvas Tote').click()
  await expect(button(page, 'Undo')).toBeVisible()
  await page.clock.runFor(2000)
  await expect(page.getByText(kRemoved)).toBeVisible()
  await page.clock.runFor(1000)
  await expect(page.getByText('Your bag is empty!')).toBeVisible()
  await page.clock.resume()
  expect(await sandbox.requests('commerce', 'cartLinesAdd')).toHaveLength(1)
  await button(page, 'Shop Now').first().click()
  await expect(page).toHaveURL('/')
  await expect(page.getByText('Your bag is empty!')).toBeHidden()
})

test('a message on a product page outlasts the making of the other tabs', async ({ page }) => {
  await page.clock.install()
  await stopClock(page)
  await page.goto('/product/104')
  await button(page, 'Add to Bag').first().click()
  await runClockUntil(page, () => text(page, kAdded).isVisible(), 10)
  await page.clock.runFor(1000)
  await runClockUntil(page, async () => (await page.getByText('Saved for Later').count()) > 0, 10)
  await page.clock.runFor(500)
  // A message that was taken away is seen until it has faded.
  await text(page, kAdded).evaluate((words) =>
    Promise.allSettled(words.parentElement!.getAnimations().map(({ finished }) => finished)),
  )
  await expect(text(page, kAdded)).toBeVisible()
})

test('the tab counts pieces, not lines', async ({ page, server }) => {
  await prepareShopper(page, server, { cart: { [tote]: 1, [lamp]: 2, [socks]: 4 } })
  await page.goto('/')
  await expect(badge(page)).toHaveText('7')
  await badge(page).click()
  await remove(page, 'Acme Ankle Socks').click()
  await expect(badge(page)).toHaveText('3')
})

/** The service does what it is asked next, and nobody can tell. */
async function loseAnswer(page: Page, sandbox: ReturnType<typeof sandboxControl>) {
  await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
  await page.route(
    '**/graphql.json',
    async (route) => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
}

test.describe('the sheet of a line', () => {
  const openSheet = async (page: Page) => {
    await page.goto('/bag')
    await button(page, 'Edit').first().click()
    await expect(page.getByText('Edit Item')).toBeVisible()
  }

  test('sends nothing when nothing has changed', async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { cart: { [dressM]: 1 } })
    await openSheet(page)
    await button(page, 'Save').click()
    await expect(page.getByText('Edit Item')).toHaveCount(0)
    expect((await sandbox.requests('commerce')).map(({ operation }) => operation)).toEqual(['cartById'])
  })

  test('takes 30 pieces and no more', async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { cart: { [socks]: 29 } })
    await openSheet(page)
    await button(page, 'Increase').click()
    await button(page, 'Save').click()
    await expect(page.getByText('Qty: 30')).toBeVisible()

    await button(page, 'Edit').click()
    await button(page, 'Increase').click()
    await button(page, 'Save').click()
    await expect(page.getByText(kLimit)).toBeVisible()
    await expect(page.getByText('Edit Item')).toBeVisible()
    expect(await sandbox.requests('commerce', 'cartLinesUpdate')).toHaveLength(1)
  })

  for (const { what, wanted, pieces } of [
    { what: 'the same again', wanted: [], pieces: 30 },
    { what: 'the old number after all', wanted: ['Decrease'], pieces: 29 },
  ]) {
    test(`saves ${what} when the answer was lost, though the service had done it`, async ({
      page,
      server,
      sandbox,
    }) => {
      await prepareShopper(page, server, { cart: { [socks]: 29 } })
      await openSheet(page)
      await button(page, 'Increase').click()
      await loseAnswer(page, sandbox)
      await button(page, 'Save').click()
      await expect(page.getByText(kFailure)).toBeVisible()
      await comeBack(page)
      await expect(badge(page)).toHaveText('30')
      for (const name of wanted) await button(page, name).click()
      await button(page, 'Save').click()
      await expect(page.getByText('Edit Item')).toHaveCount(0)
      await expect(page.getByText(`Qty: ${pieces}`)).toBeVisible()
    })
  }

  test('brings another size although the line is gone, whose removal was told as failed', async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { cart: { [dressM]: 1 } })
    await page.goto('/bag')
    await loseAnswer(page, sandbox)
    await remove(page, 'Acme Silk Dress').click()
    await expect(page.getByText(kFailure)).toBeVisible()
    await press(page, 'Edit', 'Size: M', 'L')
    await page.keyboard.press('Escape')
    await press(page, 'Increase', 'Increase', 'Save')
    await expect(page.getByText('Red / L')).toBeVisible()
    await expect(badge(page)).toHaveText('3')
  })

  test('puts another size in the place of the old one; refused, it leaves the old one', async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { cart: { [dressM]: 1 } })
    await openSheet(page)
    await button(page, 'Size: M').click()
    await button(page, 'L').click()
    await page.keyboard.press('Escape')
    await sandbox.fault({ service: 'commerce', operation: 'cartLinesUpdate', status: 500, times: 1 })
    await button(page, 'Save').click()
    await expect(page.getByText(kFailure)).toBeVisible()
    await expect(button(page, 'Save')).toBeEnabled()
    await expect(page.getByText('Edit Item')).toBeVisible()
    await button(page, 'Save').click()
    await expect(page.getByText('Red / L')).toBeVisible()
    await expect(lines(page)).toHaveCount(1)
  })
})

for (const { what, fault, words, pieces } of [
  { what: 'the change', fault: {}, words: 'Your bag has been updated.', pieces: 2 },
  { what: 'its failure', fault: { status: 500 }, words: kFailure, pieces: 1 },
]) {
  test(`who closes the sheet of a line while it saves hears of ${what}`, async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { cart: { [dressM]: 1 } })
    await page.goto('/bag')
    await button(page, 'Edit').click()
    await button(page, 'Increase').click()
    await sandbox.fault({ service: 'commerce', operation: 'cartLinesUpdate', hold: true, ...fault })
    await button(page, 'Save').click()
    await expect(button(page, 'Increase')).toBeDisabled()
    await button(page, 'Close').click()
    await expect(page.getByText('Edit Item')).toHaveCount(0)
    await sandbox.endFaults()
    await expect(text(page, words)).toBeVisible()
    await expect(text(page, `Qty: ${pieces}`)).toBeVisible()
  })
}

for (const { way = 'Add to Bag', what, fault, stock = 5, words } of [
  { what: 'it has been added', words: kAdded },
  { what: 'it has sold out', stock: 0, words: 'Sold Out' },
  { what: 'it could not be added', fault: { status: 500 }, words: kFailure },
  { way: 'Buy It Now', what: 'it could not be bought', fault: { status: 500 }, words: kFailure },
  { way: 'Buy It Now', what: 'no checkout opens any more', words: /^The checkout was not opened/ },
]) {
  test(`who has left the page of a product hears that ${what}`, async ({ page, sandbox }) => {
    await page.goto('/product/104')
    await sandbox.fault({ service: 'commerce', operation: 'cartCreate', hold: true, ...fault })
    await button(page, way).first().click()
    await expect.poll(() => sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
    await button(page, 'Go Back').click()
    await expect(page).toHaveURL('/')
    await sandbox.data({ products: [{ id: 104, stock }] })
    await sandbox.endFaults()
    await expect(text(page, words)).toBeVisible()
    await expect(page).toHaveURL('/')
  })
}

test('who has left the cart hears what became of its lines', async ({ page, server, sandbox }) => {
  await sandbox.data({ customers: [{ id: kAna, favorites: { products: [], brands: [], saved: [lamp] } }] })
  await prepareShopper(page, server, { cart: { [tote]: 1, [socks]: 1 }, customer: kAna })
  await page.goto('/bag')
  const leaveAfter = async (press: () => Promise<unknown>, words: string) => {
    await sandbox.fault({ service: 'commerce', hold: true })
    await press()
    await page.getByTestId('HOME_TAB').click()
    await sandbox.endFaults()
    await expect(text(page, words)).toBeVisible()
    await badge(page).click()
  }
  await leaveAfter(() => button(page, 'Save for Later').first().click(), 'Item has been saved for later')
  await leaveAfter(() => remove(page, 'Acme Ankle Socks').click(), kRemoved)
  await page.getByRole('tab', { name: 'Open Tab - Saved for Later' }).click()
  await leaveAfter(() => button(page, 'Move to Bag').last().click(), 'Item has been moved to the bag')
  await expect(badge(page)).toHaveText('1')
})

for (const way of ['Add to Bag', 'Buy It Now']) {
  test(`"${way}" buys the size that was chosen, whatever is pressed meanwhile`, async ({ page, sandbox }) => {
    await page.goto('/product/101')
    await button(page, 'Size: S').click()
    await button(page, 'M').click()
    await sandbox.fault({ service: 'commerce', operation: 'cartCreate', hold: true })
    await button(page, way).last().click()
    await expect(button(page, 'L')).toBeDisabled()
    await button(page, 'L').click({ force: true })
    await sandbox.endFaults()
    const answer = way === 'Add to Bag' ? text(page, kAdded) : page.locator('iframe:visible')
    await expect(answer).toBeVisible()
    expect((await sandbox.lastRequest('commerce', 'cartCreate'))?.body.variables.input.lines).toMatchObject([
      { merchandiseId: `gid://shopify/ProductVariant/${dressM}` },
    ])
    if (way === 'Add to Bag') await expect(button(page, 'Size: M')).toBeEnabled()
  })
}

for (const { price, variant, isShown } of [
  { price: '50.00', variant: lamp, isShown: true },
  { price: '49.99', variant: frame, isShown: false },
]) {
  test(`a reward for $50 is ${isShown ? '' : 'not '}offered at ${price}`, async ({ page, server }) => {
    await prepareShopper(page, server, { cart: { [variant]: 1 }, customer: kAna })
    await page.goto('/bag')
    await expect(page.getByText(/^Earn .*points/)).toBeVisible()
    await expect(page.getByText(`$${price}`).first()).toBeVisible()
    await expect(text(page, kReward)).toHaveCount(isShown ? 1 : 0)
  })
}

test('a closed reward stays away from this cart, and comes back with the next', async ({ page, server }) => {
  await prepareShopper(page, server, { cart: { [lamp]: 1 }, customer: kAna })
  await page.goto('/bag')
  await expect(text(page, kReward)).toBeVisible()
  await button(page, 'Close').click()
  await expect(text(page, kReward)).toHaveCount(0)
  await page.reload()
  await expect(page.getByText(/^Earn .*points/)).toBeVisible()
  await expect(text(page, kReward)).toHaveCount(0)

  await page.evaluate(() => {
    const key = Object.keys(localStorage).find((name) => name.endsWith('/cartId'))
    localStorage.removeItem(key!)
  })
  await page.goto('/product/115')
  await button(page, 'Add to Bag').first().click()
  await page.getByLabel('Go to Bag').click()
  await expect(text(page, kReward)).toBeVisible()
})

test('what is sold out comes first and closes the checkout until it is gone', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { cart: { [dressM]: 1, [tote]: 1 } })
  await sandbox.data({ products: [{ id: 104, stock: 0 }] })
  await page.goto('/bag')
  await expect(lines(page).first()).toHaveAccessibleName('Remove from Bag - Bolt Canvas Tote')
  const ways = ['Sign In', 'Guest Checkout']
  for (const name of ways) await expect(button(page, name)).toBeDisabled()
  await button(page, 'Remove').click()
  await expect(page.getByText('Please remove unavailable item to continue.')).toHaveCount(0)
  for (const name of ways) await expect(button(page, name)).toBeEnabled()
})

test('a line is saved for later, and moved back while there is room', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { cart: { [dressM]: 1, [socks]: 29 }, customer: kAna })
  await page.goto('/bag')
  await button(page, 'Save for Later').first().click()
  await expect(page.getByText('Item has been saved for later')).toBeVisible()
  await expect(badge(page)).toHaveText('29')
  await expect(page.getByText(kRemoved)).toHaveCount(0)

  await page.getByRole('tab', { name: 'Open Tab - Saved for Later' }).click()
  await button(page, 'Move to Bag').click()
  await expect(page.getByText('Item has been moved to the bag')).toBeVisible()
  await expect(page.getByText('Your don’t have anything saved right now')).toBeVisible()
  await expect(badge(page)).toHaveText('30')

  await sandbox.data({ customers: [{ id: kAna, favorites: { products: [], brands: [], saved: [tote] } }] })
  await page.reload()
  await page.getByRole('tab', { name: 'Open Tab - Saved for Later' }).press('Space')
  await button(page, 'Move to Bag').click()
  await expect(page.getByText(kLimit)).toBeVisible()
  await expect(button(page, 'Move to Bag')).toBeVisible()
  await expect(badge(page)).toHaveText('30')
})

test('a line that cannot be saved for later, or taken off that list, says so', async ({
  page,
  server,
  sandbox,
}) => {
  await sandbox.data({ customers: [{ id: kAna, favorites: { products: [], brands: [], saved: [lamp] } }] })
  await prepareShopper(page, server, { cart: { [tote]: 1 }, customer: kAna })
  await page.goto('/bag')
  await expect(lines(page)).toHaveCount(1)
  await sandbox.fault({ service: 'favorites', status: 500 })
  await button(page, 'Save for Later').click()
  await expect(page.getByText(kFailure)).toBeVisible()
  await expect(lines(page)).toHaveCount(1)

  await page.getByRole('tab', { name: 'Open Tab - Saved for Later' }).click()
  await expect(page.getByText(kFailure)).toHaveCount(0)
  await lines(page).last().click()
  await expect(page.getByText(kFailure)).toBeVisible()
  await expect(button(page, 'Move to Bag')).toBeVisible()
})

test('a line cannot be saved while nobody knows who is shopping, and that is said', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kAna })
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await page.goto('/product/104')
  await button(page, 'Add to Bag').first().click()
  await expect(text(page, kAdded)).toBeVisible()
  await button(page, 'Go to Bag').click()
  await button(page, 'Save for Later').click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(lines(page)).toHaveCount(1)
  await sandbox.endFaults()
  await button(page, 'Save for Later').click()
  await expect(page.getByText('Item has been saved for later')).toBeVisible()
})

test('lines that are saved right after one another all leave the cart, each sent once', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { cart: { [tote]: 1, [lamp]: 1, [socks]: 4 }, customer: kAna })
  await page.goto('/bag')
  await expect(lines(page)).toHaveCount(3)
  for (const service of ['favorites', 'commerce']) await sandbox.fault({ service, hold: true })
  await button(page, 'Save for Later').nth(0).dblclick()
  await button(page, 'Save for Later').nth(1).click()
  await sandbox.endFaults()
  await expect(badge(page)).toHaveText('4')
  expect(await sandbox.requests('favorites', 'add saveForLater')).toHaveLength(2)
})

test('a guest signs in to save a line; then it leaves the cart, which is theirs', async ({
  page,
  server,
}) => {
  await prepareShopper(page, server, { cart: { [dressM]: 1, [tote]: 2 } })
  await page.goto('/bag')
  await expect(button(page, 'Guest Checkout')).toBeVisible()
  await button(page, 'Save for Later').first().click()
  await page.getByLabel('Email', { exact: true }).fill('ana@shop.test')
  await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
  await page.getByRole('button', { name: 'Sign In', exact: true }).last().click()
  await expect(page.getByText('Item has been saved for later')).toBeVisible()
  await expect(button(page, 'Checkout')).toBeVisible()
  await expect(badge(page)).toHaveText('2')
  await expect(lines(page)).toHaveCount(1)
})

test('quick picks go into the cart once, or ask what to take', async ({ page, server, sandbox }) => {
  await sandbox.data({ flags: [{ id: 'show-cart-quick-picks', value: true }] })
  await prepareShopper(page, server, { cart: { [lamp]: 1 } })
  await page.goto('/bag')
  await sandbox.fault({ service: 'commerce', operation: 'cartLinesAdd', hold: true })
  await button(page, 'Add to Bag').nth(1).dblclick()
  await sandbox.endFaults()
  const notice = (await page.getByText(kAdded).boundingBox())!
  const checkout = (await page.getByRole('button', { name: /checkout/i }).boundingBox())!
  expect(notice.y + notice.height).toBeLessThan(checkout.y)
  await expect(page.getByText('In your Bag')).toBeVisible()
  await expect(badge(page)).toHaveText('2')

  await button(page, 'Add to Bag').first().click()
  await expect(page.getByText('Choose your size and color')).toBeVisible()
  await button(page, 'Close').click()
  await expect(badge(page)).toHaveText('2')
  expect(await sandbox.requests('commerce', 'cartLinesAdd')).toHaveLength(1)
})

test.describe('the cart never shows less than the shopper has put in', () => {
  test("a guest's first item makes one cart, which is there after a reload", async ({ page, sandbox }) => {
    await page.goto('/product/104')
    await button(page, 'Add to Bag').first().click()
    await page.getByLabel('Go to Bag').click()
    await expect(lines(page)).toHaveCount(1)
    const [creation, ...others] = await sandbox.requests('commerce', 'cartCreate')
    expect(others).toEqual([])
    expect(creation?.body.variables.input.attributes).toEqual([{ key: 'source', value: 'app' }])
    expect(creation?.body.variables.input).not.toHaveProperty('buyerIdentity')
    await page.reload()
    await expect(lines(page)).toHaveCount(1)
  })

  test('when the service has dropped the cart, the next item brings all of it back', async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { cart: { [dressM]: 2, [lamp]: 1 } })
    await page.goto('/product/104')
    const errors = { userErrors: [{ code: 'INVALID', message: 'The cart does not exist' }], times: 1 }
    await sandbox.fault({ service: 'commerce', operation: 'cartLinesAdd', ...errors })
    await button(page, 'Add to Bag').first().click()
    await expect(page.getByText('Item has been added to your bag.')).toBeVisible()
    await page.getByLabel('Go to Bag').click()
    await expect(badge(page)).toHaveText('4')
    expect(await sandbox.requests('commerce', 'cartCreate')).toHaveLength(1)
    await page.reload()
    await expect(lines(page)).toHaveCount(3)

    await sandbox.fault({ service: 'commerce', operation: 'cartLinesRemove', ...errors })
    await remove(page, 'Bolt Canvas Tote').click()
    await expect(page.getByText(kRemoved)).toBeVisible()
    expect(await sandbox.requests('commerce', 'cartCreate')).toHaveLength(2)
    await expect(badge(page)).toHaveText('3')
  })

  test('failures leave it as it was', async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { cart: { [dressM]: 1, [heels]: 1 } })
    await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 1 })
    await page.goto('/bag')
    await expect(page.getByText(kFailure)).toBeVisible()
    await expect(page.getByText('Your bag is empty!')).toHaveCount(0)
    await button(page, 'Try Again').click()
    await expect(lines(page)).toHaveCount(2)

    await sandbox.fault({ service: 'commerce', operation: 'cartLinesRemove', status: 500, times: 1 })
    await remove(page, 'Acme Silk Dress').click()
    await expect(page.getByText(kFailure)).toBeVisible()
    expect(await sandbox.requests('commerce', 'cartLinesRemove')).toHaveLength(1)
    await expect(lines(page)).toHaveCount(2)
    await expect(page.getByText(kRemoved)).toHaveCount(0)
  })

  test('while nobody knows what became of an add, the checkout waits for a read', async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { cart: { [lamp]: 1 } })
    await page.goto('/product/104')
    await expect.poll(() => sandbox.requests('commerce', 'cartById')).toMatchObject([{ status: 200 }])
    await sandbox.fault({ service: 'commerce', operation: 'cartById', status: 500, times: 2 })
    await page.route('**/graphql.json', async (route) => {
      if (route.request().postDataJSON().operationName !== 'cartLinesAdd') return route.continue()
      await route.fetch()
      return route.abort()
    })
    await button(page, 'Add to Bag').first().click()
    await expect(page.getByText(kFailure)).toBeVisible()
    await page.getByLabel('Go to Bag').click()
    await button(page, 'Guest Checkout').click()
    await expect.poll(() => sandbox.requests('commerce', 'cartById')).toHaveLength(3)
    await expect(button(page, 'Guest Checkout')).toHaveAttribute('aria-busy', 'false')
    await expect(badge(page)).toHaveText('1')
    await button(page, 'Guest Checkout').click()
    await expect(page.frameLocator('iframe:visible').getByText('$64.99').first()).toBeVisible()
    await page.goBack()
    await expect(badge(page)).toHaveText('2')
  })
})

test.describe('what was ordered is not sold again', () => {
  const checkout = (page: Page) => page.frameLocator('iframe:visible')
  const placeOrder = (page: Page) => checkout(page).getByRole('button', { name: 'Place order' })
  const returnTo = async (page: Page) => {
    await page.bringToFront()
    await comeBack(page)
  }
  const buyLamp = async (page: Page) => {
    await page.goto('/product/115')
    await button(page, 'Add to Bag').first().click()
    await expect(text(page, kAdded)).toBeVisible()
  }

  test('by a shopper who left before the order was made', async ({ page, server, sandbox }) => {
    await buyLamp(page)
    await page.getByLabel('Go to Bag').click()
    await button(page, 'Guest Checkout').click()
    await expect(placeOrder(page)).toBeVisible()
    await sandbox.fault({ service: 'pages', hold: true })
    const { orders } = server.sandbox.world
    const before = orders.size
    await placeOrder(page).click()
    await expect.poll(async () => (await sandbox.requests('pages')).at(-1)?.method).toBe('POST')
    await page.goBack()
    await expect(lines(page)).toHaveCount(1)
    await sandbox.endFaults()
    await expect.poll(() => orders.size).toBe(before + 1)

    await page.getByTestId('HOME_TAB').click()
    await expect(text(page, kAdded)).toHaveCount(0) // that of the first lamp
    await button(page, 'Add to Bag').first().click()
    await expect(text(page, kAdded)).toBeVisible()
    await expect(badge(page)).toHaveText('1')
  })

  test('while what is added before the order is confirmed stays', async ({ page, server, sandbox }) => {
    await buyLamp(page)
    await page.getByLabel('Go to Bag').click()
    await button(page, 'Guest Checkout').click()
    await expect(placeOrder(page)).toBeVisible()
    const operation = 'GET checkout.localhost/checkouts/:key/thank_you'
    await sandbox.fault({ service: 'pages', operation, hold: true })
    const { orders } = server.sandbox.world
    const before = orders.size
    await placeOrder(page).click()
    await expect.poll(() => orders.size).toBe(before + 1)

    await page.getByTestId('HOME_TAB').click()
    await expect(text(page, kAdded)).toHaveCount(0) // that of the first lamp
    await button(page, 'Add to Bag').first().click()
    await expect(text(page, kAdded)).toBeVisible()
    await sandbox.endFaults()
    await expect.poll(() => sandbox.requests('recommendations', 'placeOrder')).toHaveLength(1)
    await button(page, 'Go Back').click()
    await badge(page).click()
    await expect(lines(page)).toHaveCount(1)
    await expect(page.locator('iframe')).toHaveCount(0)
  })

  test('in another tab, which shows what this one puts into the cart', async ({ page, context }) => {
    await buyLamp(page)
    const other = await context.newPage()
    await other.goto('/product/104')
    await button(other, 'Add to Bag').first().click()
    await other.getByLabel('Go to Bag').click()
    await expect(lines(other)).toHaveCount(2)
    await returnTo(page)
    await expect(badge(page)).toHaveText('2')

    await other.bringToFront()
    await button(other, 'Guest Checkout').click()
    await placeOrder(other).click()
    await expect(checkout(other).getByText('Thank you for your order')).toBeVisible()
    await returnTo(page)
    await expect(badge(page)).toHaveText('')
    await button(page, 'Add to Bag').first().click()
    await expect(badge(page)).toHaveText('1')
  })
})

test('what a guest orders in another tab of the browser is not sold again to its member', async ({
  page,
  context,
  server,
}) => {
  await prepareShopper(page, server, { cart: { [lamp]: 1 }, customer: kAna })
  await page.goto('/bag')
  await expect(button(page, 'Checkout')).toBeVisible()
  const other = await context.newPage()
  await other.goto('/bag')
  await button(other, 'Guest Checkout').click()
  const checkout = other.frameLocator('iframe:visible')
  await checkout.getByRole('button', { name: 'Place order' }).click()
  await expect(checkout.getByText('Thank you for your order')).toBeVisible()
  await page.bringToFront()
  await button(page, 'Checkout').click()
  await expect(page.getByText('Your bag is empty!')).toBeVisible()
})

test('what sells out at the checkout is not ordered, and the cart says why', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { cart: { [dressM]: 4, [tote]: 1 } })
  await page.goto('/bag')
  await button(page, 'Guest Checkout').click()
  const checkout = page.frameLocator('iframe:visible')
  await expect(checkout.getByRole('button', { name: 'Place order' })).toBeVisible()
  const products = [
    { id: 104, stock: 0 },
    { id: 101, variants: [{ id: dressM, stock: 2 }] },
  ]
  await sandbox.data({ products })
  await checkout.getByRole('button', { name: 'Place order' }).click()
  await expect(checkout.getByText('is no longer available.')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('Please remove unavailable item to continue.')).toBeVisible()
  await button(page, 'Remove').click()
  await expect(button(page, 'Guest Checkout')).toBeEnabled()

  await expect(text(page, 'Only 2 left in stock!')).toBeVisible()
  await button(page, 'Edit').click()
  await sandbox.data({ products: [{ id: 101, variants: [{ id: dressM, stock: 1 }] }] })
  await button(page, 'Save').click()
  await expect(text(page, 'Only 1 left in stock!')).toBeVisible()
  await button(page, 'Save').click()
  await expect(text(page, 'Qty: 1')).toBeVisible()
  await expect(text(page, /left in stock/)).toHaveCount(0)
})

test('"Buy It Now" says when the service fails it', async ({ page, sandbox }) => {
  await page.goto('/product/104')
  await sandbox.fault({ service: 'commerce', operation: 'cartCreate', status: 500 })
  await button(page, 'Buy It Now').first().click()
  await expect(page.getByText(kFailure)).toBeVisible()
})

for (const { what, product, saved, words } of [
  { what: 'the limit of the product', product: { id: 104, tags: ['limit:2'] }, saved: tote, words: kLimit },
  {
    what: 'the stock of the size',
    product: { id: 101, variants: [{ id: dressM, stock: 0 }] },
    saved: dressM,
    words: 'Sold Out',
  },
]) {
  test(`"Move to Bag" keeps to ${what}`, async ({ page, server, sandbox }) => {
    await sandbox.data({
      products: [product],
      customers: [{ id: kAna, favorites: { products: [], brands: [], saved: [saved] } }],
    })
    await prepareShopper(page, server, { cart: { [tote]: 2 }, customer: kAna })
    await page.goto('/bag')
    await page.getByRole('tab', { name: 'Open Tab - Saved for Later' }).click()
    await button(page, 'Move to Bag').click()
    await expect(text(page, words)).toBeVisible()
    await expect(badge(page)).toHaveText('2')
  })
}

test('a checkout that was left open goes with its customer', async ({ page, server }) => {
  await prepareShopper(page, server, { cart: { [lamp]: 1 }, customer: kAna })
  await page.goto('/bag')
  await button(page, 'Checkout').click()
  await expect(page.locator('iframe:visible')).toBeVisible()
  await page.getByTestId('ACCOUNT_TAB').click()
  await button(page, 'Sign Out').click()
  await expect(button(page, 'Sign Out')).toHaveCount(0)
  await badge(page).click()
  await expect(button(page, 'Guest Checkout')).toBeVisible()
  await expect(lines(page)).toHaveCount(1)
})
