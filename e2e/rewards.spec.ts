import type { Page } from '@playwright/test'
import { kFailure, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { button, kProfile, openRewards } from './rewardsPage.ts'
import { prepareShopper } from './shopper.ts'

const kTiers = { service: 'partner', operation: 'GET /partner/loyalty/static-config' }
const kUpdate = { service: 'partner', operation: 'PATCH /partner/users/:userId/loyalty' }
const kHistory = { service: 'partner', operation: 'GET /partner/users/:userId/loyalty/history' }
const kOona = 7009
const kOptedOut = 'You have opted out from our rewards program. You can always join it again!'

async function askToOptOut(page: Page) {
  await button(page, /Can I cancel my participation/).click()
  await page.getByRole('link', { name: 'click here.' }).click()
}

test('a member leaves the program and joins it again, each at the second attempt', async ({
  page,
  server,
  sandbox,
}) => {
  await openRewards(page, server, 7002)
  for (const words of ['500 points', '$20 off', '$30 off']) await expect(text(page, words)).toBeVisible()
  await expect(page.getByRole('button', { name: /\?$/ }).nth(-2)).toContainText('Can I cancel')

  await sandbox.fault({ ...kUpdate, status: 500, times: 1 })
  await askToOptOut(page)
  await button(page, 'Opt Out').click()
  await expect(text(page, kFailure)).toBeInViewport()
  await expect(text(page, '500 points')).toBeVisible()

  await askToOptOut(page)
  await button(page, 'Cancel').click()
  await page.getByRole('link', { name: 'click here.' }).click()
  await button(page, 'Opt Out').click()
  await expect(text(page, kOptedOut)).toBeInViewport()
  await expect(page.getByText(/Can I cancel|went wrong/)).toHaveCount(0)

  await sandbox.fault({ ...kUpdate, status: 500, times: 1 })
  await button(page, 'Join Again').click()
  await expect(text(page, kFailure)).toBeVisible()
  await button(page, 'Join Again').click()
  await expect(text(page, '500 points')).toBeVisible()
  const updates = await sandbox.requests('partner', kUpdate.operation)
  expect(updates.map(({ body }) => body.hasOptedOut)).toEqual([true, true, false, false])
})

for (const missing of [kProfile, kTiers]) {
  test(`nothing is claimed without ${missing.operation}`, async ({ page, server, sandbox }) => {
    await sandbox.fault({ ...missing, status: 500 })
    await openRewards(page, server, 7003)
    await expect(text(page, kFailure)).toBeVisible()

    await sandbox.endFaults()
    await sandbox.forgetRequests()
    for (const { operation } of [kProfile, kTiers]) {
      await sandbox.fault({ service: 'partner', operation, hold: true })
    }
    await button(page, 'Try Again').click()
    await expect(text(page, kFailure)).toHaveCount(0)
    await expect(page.getByText(/\b0 p(oin)?ts|highest tier/)).toHaveCount(0)

    await sandbox.endFaults()
    await expect(text(page, '1250 points')).toBeVisible()
    await expect(page.getByText(/purchase points away from unlocking Select status!/)).toBeVisible()
    for (const { operation } of [kProfile, kTiers]) {
      await expect.poll(() => sandbox.requests('partner', operation)).toHaveLength(1)
    }
  })
}

test('nothing of the program is offered to who has left it', async ({ page, server, sandbox }) => {
  const expirationDate = new Date(Date.now() + 5 * 864e5).toISOString()
  const expirations = [{ points: 120, expirationDate }]
  await sandbox.data({ customers: [{ id: kOona, points: 500, expirations }] })
  await prepareShopper(page, server, { customer: kOona, cart: { 10101: 1 } })
  for (const [address, shown] of [
    ['/account', 'Join Again'],
    ['/bag', 'Acme Silk Dress'],
    ['/account/shopping-preferences', 'Personalize your shopping experience to your taste'],
  ] as const) {
    await page.goto(address)
    await expect(text(page, shown).first()).toBeVisible()
    await expect(page.getByText(/expire soon|\d points|reward available/i)).toHaveCount(0)
  }
  await page.goto('/')
  await button(page, 'Open Tab - Discover')
    .or(page.getByRole('tab', { name: 'Open Tab - Discover' }))
    .click()
  await expect(text(page, 'Personalize your shopping experience to your taste')).toBeVisible()
})

test('expiring points and the reward of a tier are announced', async ({ page, server, sandbox }) => {
  const expirationDate = new Date(Date.now() + 5 * 864e5).toISOString()
  const reward = {
    rewardValue: '$10',
    numericRewardValue: 10,
    bounds: { subtotal: { greaterThanOrEqualTo: 50 } },
  }
  const rewards = [
    { ...reward, id: 'free', name: 'Tier gift', redeemPoints: 0, eligibleTiersList: ['zrl_gold'] },
    { ...reward, id: 'paid', name: 'Ten off', redeemPoints: 500 },
  ]
  await sandbox.data({ customers: [{ id: 7005, rewards, expirations: [{ points: 120, expirationDate }] }] })
  await openRewards(page, server, 7005)
  await expect(text(page, 'Your 120 pts expire soon')).toBeVisible()
  await expect(page.getByText(/^You have a \$10 off reward available\. Redeem by/).last()).toBeVisible()
  await expect(
    text(
      page,
      'You are now a Select member and earned a $10 off reward! Apply at checkout on your next purchase of $50 or more.',
    ),
  ).toBeVisible()
})

test('activities come from the service: open ones first, unknown ones never', async ({
  page,
  server,
  sandbox,
}) => {
  const open = { type: 'points', isAvailableToUser: true }
  const eligibleActivities = [
    { ...open, id: 'complete_style_quiz', points: 100 },
    { ...open, id: 'birthday_bonus', points: 50, bonusMultiplier: 2 },
    { ...open, id: 'constructor', points: 7 },
    { ...open, id: 'made_a_purchase', type: 'bonus_multiplier', bonusMultiplier: 1.5 },
  ]
  await sandbox.fault({ ...kProfile, body: { userId: '1', loyaltyTierId: 'zrl_new', eligibleActivities } })
  // She has taken the quiz, whatever the profile says.
  await openRewards(page, server, 7005)
  await expect(page.getByText(/^More Ways to Earn Points.+/)).toContainText(
    'earn.*1.5 pts for $1Every Purchase100 ptsBirthday Bonus - Add Birthday100 ptsTake Style Quiz (once/lifetime)Note',
  )
  await expect(page.getByRole('button', { name: /pts/ })).toHaveCount(1)
})

for (const [tier, shown] of [
  ['zrl_platinum', 3],
  ['zrl_super_platinum', 4],
] as const) {
  test(`a member of ${tier} sees ${shown} tiers`, async ({ page, server, sandbox }) => {
    await sandbox.data({ customers: [{ id: 7002, tier }] })
    await openRewards(page, server, 7002)
    await expect(page.getByText(/You’re at the highest tier/)).toBeVisible()
    await button(page, 'View Membership Tiers').click()
    await expect(text(page, 'YOU')).toHaveCount(1)
    await expect(page.getByText(/^\d+( - \d+|\+) points$/)).toHaveCount(shown)
  })
}

test('nobody is told to be at the top whose next tier is not in the table', async ({
  page,
  server,
  sandbox,
}) => {
  const nextTier = { id: 'zrl_new', pointsNeeded: 40 }
  await sandbox.fault({ ...kProfile, body: { userId: '7002', loyaltyTierId: 'zrl_platinum', nextTier } })
  await openRewards(page, server, 7002)
  await expect(button(page, 'View Membership Tiers')).toBeVisible()
  await expect(page.getByText(/highest tier|away from unlocking/)).toHaveCount(0)
})

test('without the tier table its modal can be left, or tried again', async ({ page, sandbox }) => {
  const items = [{ id: 'q', title: 'Tiers?', body: 'See [the tiers](modal/MembershipTiers).' }]
  await sandbox.data({ cms: [{ id: 'rewardsFaq', items }] })
  await sandbox.fault({ ...kTiers, status: 500 })
  await openInformation(page)
  await button(page, 'Tiers?').click()
  await page.getByRole('link', { name: 'the tiers' }).click()
  await expect(text(page, kFailure)).toBeVisible()
  await button(page, 'Go Back').click()
  await expect(text(page, 'Membership Tiers')).toHaveCount(0)

  await page.getByRole('link', { name: 'the tiers' }).click()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(page.getByText(/tiers reset annually in January\. Points/)).toBeVisible()
})

test('a link to a screen closes the information that it stands in', async ({ page, sandbox }) => {
  const items = [{ id: 'q', title: 'Where?', body: 'In [your bag](cart).' }]
  await sandbox.data({ cms: [{ id: 'rewardsFaq', items }] })
  await openInformation(page)
  await button(page, 'Where?').click()
  await page.getByRole('link', { name: 'your bag' }).click()
  await expect(page).toHaveURL('/bag')
  await expect(text(page, 'More Benefits with Each Tier')).toHaveCount(0)
})

test('the point history pages, and stays on the page that is shown when another fails', async ({
  page,
  server,
  sandbox,
}) => {
  const cards = page.getByText(/^[+-] \d+ Points/)
  await openRewards(page, server, 7003)
  await sandbox.fault({ ...kHistory, status: 500, times: 1 })
  await button(page, 'View Point History').click()
  await button(page, 'Try Again').click()
  await expect(cards).toHaveCount(20)
  await expect(text(page, '- 500 Points').first()).toBeVisible()
  await button(page, 'View more info - + 150 Points (Pending)').click()
  await expect(text(page, 'Points are pending until 30 days after shipment.')).toBeVisible()
  await button(page, 'Close the modal!').click()

  await sandbox.fault({ ...kHistory, status: 500, times: 1 })
  await button(page, 'Open Page 2').click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(cards).toHaveCount(20)
  await expect(button(page, 'Previous Page')).toBeDisabled()

  await button(page, 'Next Page').click()
  await expect(cards).toHaveCount(1)
  await expect(text(page, kFailure)).toHaveCount(0)
  const requests = await sandbox.requests('partner', kHistory.operation)
  expect(requests.map(({ query }) => `${query.page}/${query.pagesize}`)).toEqual([
    '0/20',
    '0/20',
    '1/20',
    '1/20',
  ])
})

test('purchases and refunds open to their details', async ({ page, server, sandbox }) => {
  const products = [{ points: 90, name: 'Tote' }]
  const results = [
    { points: 90, name: 'Order', activityId: 'made_a_purchase', additionalData: { products } },
    { points: 500, name: 'Refund', activityId: 'redeemed_points_rollback' },
    { name: 'Bare order', activityId: 'made_a_purchase' },
  ]
  await sandbox.fault({ ...kHistory, body: { total: 3, results } })
  await openRewards(page, server, 7003)
  await button(page, 'View Point History').click()
  await button(page, 'Order').click()
  await button(page, 'Refund').click()
  for (const words of ['90 pts', 'Tote', 'Points Refunded - Item(s) Returned', '+ 0 Points']) {
    await expect(text(page, words)).toBeInViewport()
  }
  await expect(page.getByRole('button', { name: /Bare order|Open Page/ })).toHaveCount(0)
})

test('without a page to follow, following is no activity', async ({ page, server }) => {
  await page.route('**/config.js', async (route) => {
    const script = await (await route.fetch()).text()
    const body = `${script}\ndelete corvaneConfig.KVO_INSTAGRAM_URL`
    await route.fulfill({ contentType: 'text/javascript', body })
  })
  await openRewards(page, server, 7002)
  await expect(button(page, /Share on Facebook/)).toBeVisible()
  await expect(page.getByText(/Instagram/)).toHaveCount(0)
})

test('points that nobody knows are not promised', async ({ page, server, sandbox }) => {
  const open = { type: 'points', isAvailableToUser: true }
  const eligibleActivities = [
    { ...open, id: 'birthday_bonus', points: 50, bonusMultiplier: 1.1 },
    { ...open, id: 'share_on_facebook', points: 'many' },
  ]
  await sandbox.fault({ ...kProfile, body: { userId: '7002', availablePoints: 500, eligibleActivities } })
  await openRewards(page, server, 7002)
  await expect(button(page, /^55 pts/)).toBeVisible()
  await button(page, /Share on Facebook/).click()
  await expect(button(page, 'SHARE')).toBeVisible()
  await expect(page.getByText("You'll earn")).toHaveCount(0)
})

async function openInformation(page: Page) {
  await page.goto('/product/104')
  await page
    .getByRole('link', { name: /Learn.More/ })
    .first()
    .click()
  await expect(text(page, 'More Benefits with Each Tier')).toBeVisible()
}

test('a guest reads about the program, cannot leave it, and joins', async ({ page, sandbox }) => {
  await openInformation(page)
  await expect(page.getByText(/^\d+( - \d+|\+) points$/)).toHaveCount(3)
  await askToOptOut(page)
  await expect(text(page, 'You must be signed in to your account to opt out of KVO Rewards.')).toBeVisible()
  await button(page, 'OK').click()
  expect(await sandbox.requests('partner', kUpdate.operation)).toEqual([])

  await button(page, 'Join Now').click()
  await button(page, 'Go Back').click()
  await button(page, 'Join Now').click()
  await page.getByRole('link', { name: 'Sign In' }).last().click()
  await page.getByLabel('Email', { exact: true }).fill('ana@shop.test')
  await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
  await button(page, 'Sign In').click()
  await expect(page.getByText('More Benefits with Each Tier')).toHaveCount(0)
  await expect(page).toHaveURL('/product/104')
})
