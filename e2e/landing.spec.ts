/*
 * Opens landing pages made of content blocks, and checks where they lead, how a sale runs out and
 * what remains when content or services fail. The sandbox plays the services behind the app: a
 * test changes its content or makes a service fail before opening the page, and later reads back
 * the calls the app made. Faults last until they are ended, which the retry test does before
 * pressing "Try Again".
 */
import { button, kFailure, text } from './find.ts'
import { expect, test } from './fixtures.ts'

test('each kind of block leads where its editor said', async ({ page, sandbox }) => {
  await page.goto('/landing/summer?ref=mail')
  for (const [name, address] of [
    ['New: linen for every day', /women-dresses/],
    ['Sandals', /women-shoes/],
    ['At the long table', /home-kitchen/],
    ['View All', /curated-for-you/],
    ['By the sea', /men-shirts/],
    ['Shop Acme', /store-acme/],
    ['Shop all deals', /curated-deals/],
  ] as const) {
    await page.getByRole('button', { name }).click()
    await expect(page).toHaveURL(address)
    // Each case starts from the landing page again, so its return is awaited before the next
    // click.
    await page.goBack()
    await expect(text(page, 'Start here')).toBeVisible()
  }
  await button(page, 'Sign up for text alerts to take part').click()
  // Sent after the click and nested somewhere in the records, hence the polling and the search in
  // their serialized form.
  await expect.poll(async () => JSON.stringify(await sandbox.records('sms'))).toContain('triggerCreative')
  expect(await sandbox.records('analytics')).toContainEqual(
    expect.objectContaining({ args: ['landing:summer', expect.objectContaining({ ref: 'mail' })] }),
  )
})

test('the sale counts down and ends', async ({ page, sandbox }) => {
  // Rounded down to a whole second, so the countdown shows clean numbers: ten minutes later is
  // exactly 600 seconds away.
  const now = Math.floor(Date.now() / 1000) * 1000
  const end = now + 600_000
  await sandbox.data({ cms: [{ id: 'landingPage/summer', headerSaleEnd: new Date(end).toISOString() }] })
  // Has to come before the page is opened, so that the app's timers run on the false clock.
  await page.clock.install({ time: now })
  await page.goto('/landing/summer')
  await expect(page.getByText('Sale Ends in')).toBeVisible()
  // Jumps to five seconds before the end and stands still there, so the text can't move on while
  // it is being checked.
  await page.clock.pauseAt(end - 5000)
  await expect(text(page, 'Sale Ends in 00:00:05')).toBeVisible()
  // Half a second past the end the counter still shows zero; one more second, 1.5 in all, and the
  // sale is declared over.
  await page.clock.runFor(5500)
  await expect(text(page, 'Sale Ends in 00:00:00')).toBeVisible()
  await page.clock.runFor(1000)
  await expect(text(page, 'Sale has ended.')).toBeVisible()
  await expect(page.getByText('Up to 70% off')).toHaveCount(0)
})

test('of the first three recommendation blocks those with a title are asked for, once', async ({
  page,
  sandbox,
}) => {
  await page.goto('/landing/picks')
  await expect(page.getByLabel('Product Carousel').filter({ visible: true })).toHaveCount(2)
  await expect(text(page, 'Quietly popular')).toBeVisible()
  await expect(text(page, 'One more thing')).toHaveCount(0)
  await expect(button(page, 'View All')).toHaveCount(1)
  const visits = await sandbox.requests('recommendations', 'visitOtherPage')
  // Matching an array also compares its length, so this proves one single request, which asks for
  // slots 1 and 3 and leaves out 2.
  expect(visits.map(({ body }) => body.variables)).toMatchObject([
    { target: 'corvane://landing/picks', slotIds: ['app-landing-picks-1', 'app-landing-picks-3'] },
  ])
})

test('blocks that were left half filled and failing recommendations spare the rest', async ({
  page,
  sandbox,
}) => {
  const kinds = ['Banner', 'Carousel', 'Grid', 'NostoSlot', 'PromoCarousel', 'SpotlightBlock', 'Sweepstake']
  // One block of each kind with nothing but its type and id, then a recommendation block whose
  // request will fail, then a card with only a title.
  const blocks = [
    ...kinds.map((kind) => ({ __typename: `Lp${kind}Record`, id: kind })),
    { __typename: 'LpNostoSlotRecord', id: 'slot', title: 'For you', nostoSlotId: 'app-landing-summer' },
    { __typename: 'LpGridRecord', id: 'last', cards: [{ id: 'card', title: 'No picture' }] },
  ]
  await sandbox.data({ cms: [{ id: 'landingPage/summer', blocks }] })
  await sandbox.fault({ service: 'recommendations', operation: 'visitOtherPage', status: 500 })
  await page.goto('/landing/summer')
  // The card is the last block, so being able to click it shows that those before it did no harm.
  // It has no link, so the address stays the same.
  await button(page, 'No picture').click()
  await expect(text(page, 'For you')).toHaveCount(0)
  await expect(page).toHaveURL('/landing/summer')
})

test('only a page that does not exist is not found', async ({ page, sandbox }) => {
  await page.goto('/landing/winter')
  await expect(text(page, "Sorry, we couldn't find the page you were looking for.")).toBeVisible()

  await sandbox.fault({ service: 'cms', operation: 'LandingPage', status: 500 })
  await page.goto('/landing/summer')
  await expect(text(page, kFailure)).toBeVisible()
  // A failing service must not be reported as a missing page.
  await expect(text(page, 'Not Found')).toHaveCount(0)
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(text(page, 'Start here')).toBeVisible()
})

test('the bell opens the notification settings, for a guest after the sign-in', async ({ page }) => {
  await page.goto('/landing/picks')
  await button(page, 'Notifications').click()
  await expect(button(page, 'Sign In')).toBeVisible()
  // Giving up the sign-in leaves the guest where she was; completing it the second time leads on
  // to the settings she asked for.
  await page.keyboard.press('Escape')
  await expect(button(page, 'Sign In')).toHaveCount(0)
  await expect(page).toHaveURL('/landing/picks')

  await button(page, 'Notifications').click()
  // Labels match by substring unless told otherwise.
  await page.getByLabel('Email', { exact: true }).fill('ana@shop.test')
  await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
  await button(page, 'Sign In').click()
  await expect(page).toHaveURL('/account/notifications')
})
