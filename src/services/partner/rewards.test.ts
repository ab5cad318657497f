import { sandbox } from '@test/sandbox'
import {
  type CartItemRecord,
  LoyaltyActivityId,
  LoyaltySocialNetwork,
  LoyaltyTier,
  PushChannel,
} from '@/types'
import { createGid } from '@/utils/ids'
import { getCurrencyValue } from '@/utils/money'
import {
  getProductPotentialQuery,
  type ProductPotentialEntry,
  partnerDataSource,
  serializeProductPotentialQuery,
} from './index'

const ana = createGid('Customer', 7002)
const ben = createGid('Customer', 7003)

const stateOf = async (customer: string, id: LoyaltyActivityId) => {
  const { availablePoints, eligibleActivities } = await partnerDataSource.fetchCustomerLoyalty(customer)
  return [availablePoints, eligibleActivities.find((activity) => activity.id === id)?.isAvailableToUser]
}

test('the profile of a member', async () => {
  const profile = await partnerDataSource.fetchCustomerLoyalty(ana)
  expect(profile).toMatchObject({
    userId: '7002',
    availablePoints: 500,
    loyaltyTierId: LoyaltyTier.MEMBER,
    loyaltyEnrollDate: expect.any(Date),
    expirationSchedule: [],
    currentRewards: [{ numericRewardValue: 10, redeemPoints: 500, isBannerDismissed: false }],
  })
  expect(profile).not.toHaveProperty('loyaltyEnrollTime')
})

test('the tiers keep their order, their art and a key for each known one', async () => {
  await sandbox.fault({
    service: 'partner',
    operation: 'GET /partner/loyalty/static-config',
    times: 1,
    body: {
      tiers: [
        { id: 'zrl_gold', name: 'Select', bounds: { min: 5 } },
        { id: 'new', name: 'New' },
      ],
    },
  })
  const { loyaltyTiers } = await partnerDataSource.fetchLoyaltyStaticConfig()
  expect(Object.keys(loyaltyTiers)).toEqual([
    'zrl_platinum',
    'zrl_silver',
    'zrl_super_platinum',
    'zrl_gold',
    'new',
  ])
  expect(loyaltyTiers[LoyaltyTier.SELECT]).toMatchObject({
    order: 0,
    range: [5, undefined],
    accent: '#385F71',
    icon: { width: 48, height: 24 },
  })
  expect(loyaltyTiers).toMatchObject({ new: { order: 1, accent: undefined, icon: undefined } })
  expect(loyaltyTiers[LoyaltyTier.MEMBER]).toBeUndefined()
})

test('point history counts its pages from 0', async () => {
  const first = await partnerDataSource.fetchCustomerRewardHistory(ben, { page: 0, limit: 20 })
  expect(first).toMatchObject({ total: 21, totalPages: 2, hasPrevPage: false, hasNextPage: true })
  const [pending, redeemed] = first.results
  expect(pending).toMatchObject({ points: 150, orderId: '917', createdDate: expect.any(Date) })
  expect(pending?.approvedDate).toBeUndefined()
  expect(redeemed).toMatchObject({ points: -500, approvedDate: expect.any(Date) })
  await partnerDataSource.fetchCustomerRewardHistory(ben)
  const { query } = (await sandbox.lastRequest('partner', 'GET /partner/users/:userId/loyalty/history'))!
  expect(query).toEqual({ page: '1', pagesize: '25' })
})

const { BIRTHDAY, ANNIVERSARY, SMS, SOCIAL_INSTA, PUSH } = LoyaltyActivityId
test.each<[LoyaltyActivityId, number, (customer: string) => Promise<unknown>]>([
  [BIRTHDAY, 100, (id) => partnerDataSource.setCustomerBirthday(id, '1990-02-03T12:00:00.000Z')],
  [ANNIVERSARY, 50, (id) => partnerDataSource.setCustomerAnniversary(id, '07-04')],
  [SMS, 75, (id) => partnerDataSource.createCustomerSmsSubscription(id, '2015550123')],
  [SOCIAL_INSTA, 75, (id) => partnerDataSource.applySocialFollow(id, LoyaltySocialNetwork.INSTA, '@ana')],
  [PUSH, 50, (id) => partnerDataSource.createPushSubscription(PushChannel.DEALS, id)],
])('%s earns %i points, once', async (activity, points, earn) => {
  const [before] = await stateOf(ana, activity)
  await earn(ana)
  await earn(ana)
  expect(await stateOf(ana, activity)).toEqual([Number(before) + points, false])
})

test('who does not follow gets no points', async () => {
  const follow = partnerDataSource.applySocialFollow(ben, LoyaltySocialNetwork.INSTA, '@nobody')
  await expect(follow).rejects.toThrow('[POST /partner/loyalty/social-follow]')
})

test('leaving the program and coming back', async () => {
  const left = await partnerDataSource.updateCustomerLoyalty(ben, { hasOptedOut: true })
  expect(left.hasOptedOut).toBe(true)
  expect((await partnerDataSource.updateCustomerLoyalty(ben, { hasOptedOut: false })).hasOptedOut).toBe(false)
})

test('push channels', async () => {
  expect(Object.keys(await partnerDataSource.createPushSubscription(PushChannel.ORDERS, ben))).toEqual([
    'orders',
  ])
  await partnerDataSource.createPushSubscription(PushChannel.REWARDS, ben)
  await partnerDataSource.deletePushSubscription(PushChannel.ORDERS, ben)
  expect(await partnerDataSource.fetchPushSubscriptions(ben)).toEqual({
    rewards: { channelId: 'rewards', active: true },
  })
})

test('e-mail preferences are sent whole, without blank fields', async () => {
  const profile = { email: 'ana@shop.test', firstName: ' ', lastName: 'Ruiz' }
  await partnerDataSource.setCommunicationPreferences({ profile, dailyFinds: true })
  const operation = 'POST /partner/customers/communication-preferences'
  expect((await sandbox.lastRequest('partner', operation))?.body).toEqual({
    profile: { email: 'ana@shop.test', lastName: 'Ruiz' },
    campaigns: false,
    dailyFinds: true,
    surveys: false,
    liveStreams: false,
    source: 'app-notifications',
  })
  expect(await partnerDataSource.fetchCommunicationPreferences('ana@shop.test')).toMatchObject({
    dailyFinds: true,
  })
})

test('style preferences', async () => {
  const answer = (promptId: string, optionId: string) => ({
    promptId,
    values: [{ optionId, selected: true }],
  })
  await partnerDataSource.createShoppingStylePreferences(ana, [
    answer('gender', 'menswear'),
    answer('colors', 'red'),
  ])
  const changed = await partnerDataSource.updateShoppingStylePreferences('7002', [answer('colors', 'blue')])
  expect(changed).toEqual({
    path: 'menswear',
    options: { gender: { menswear: true }, colors: { blue: true } },
    hasPreferences: true,
  })
  expect(await partnerDataSource.createShoppingStylePreferences(ana, [])).toMatchObject({
    hasPreferences: false,
  })
})

describe('the points of a cart', () => {
  const entry = (number: number, titles: string[] = []): ProductPotentialEntry => ({
    variantId: createGid('ProductVariant', number),
    price: getCurrencyValue(87.5),
    quantity: 1,
    vendorId: 'Acme',
    brandName: 'Acme',
    primaryCategoryId: 'women/dresses',
    collections: titles.map((title) => ({ title })),
  })

  test('are asked for by line', async () => {
    const query = { products: [entry(10101, ['New, now', 'Silk']), entry(10102)], userId: ana }
    const potential = await partnerDataSource.fetchProductPotential(query)
    expect(potential).toMatchObject({
      points: 520,
      originalPoints: 260,
      items: { 'gid://shopify/ProductVariant/10101': { points: 130 } },
      transaction: { display: 'Double points on orders above $100' },
    })
    expect(Object.keys(potential.items)).toHaveLength(2)
    const { query: sent } = (await sandbox.lastRequest('partner', 'GET /partner/loyalty/product-potential'))!
    expect(sent).toEqual({
      product: [
        '10101|87.5|1|women/dresses|Acme|Acme||New  now|Silk',
        '10102|87.5|1|women/dresses|Acme|Acme',
      ],
      userId: '7002',
    })
  })

  test('an empty cart asks nothing', async () => {
    await sandbox.forgetRequests()
    expect(await partnerDataSource.fetchProductPotential({ products: [] })).toEqual({
      points: 0,
      originalPoints: 0,
      items: {},
    })
    expect(await sandbox.requests('partner')).toEqual([])
  })

  // The line itself takes 38 bytes with the two bars, and "é" takes two.
  test.each([
    ['x'.repeat(2047 - 38), true],
    ['x'.repeat(2048 - 38), false],
    [`é${'x'.repeat(2047 - 39)}`, false],
  ])('collections are left out from 2048 bytes on', (title, isSent) => {
    const text = decodeURIComponent(serializeProductPotentialQuery({ products: [entry(10101, [title])] }))
    expect(text.includes('||')).toBe(isSent)
  })

  test('only lines that can earn points count', () => {
    const product = {
      id: '',
      title: '',
      images: [],
      price: getCurrencyValue(10),
      vendorId: 'Acme',
      primaryCategoryId: 'women/tops',
      brandInfo: { brand: 'Acme' },
    }
    const line = { available: true, quantity: 2, product, variant: { id: 'v', optionValues: [] } }
    const lines = [
      line,
      { ...line, available: false },
      { ...line, variant: undefined },
      { ...line, product: { ...product, brandInfo: {} } },
    ]
    expect(getProductPotentialQuery(lines as unknown as CartItemRecord[])).toEqual([
      {
        variantId: 'v',
        price: product.price,
        quantity: 2,
        vendorId: 'Acme',
        brandName: 'Acme',
        primaryCategoryId: 'women/tops',
      },
    ])
  })
})

test('returns', async () => {
  expect(await partnerDataSource.fetchReturnBoundary('986')).toEqual({ maxReturnDate: expect.any(String) })
  expect(await partnerDataSource.fetchReturnBoundary('983')).toEqual({})
  await sandbox.data({
    sellers: [{ id: 'Smith / Söhne', email: 'a@b.test', city: 'Ulm', provinceCode: 'BW' }],
  })
  expect(await partnerDataSource.fetchReturnsShop('Smith / Söhne')).toEqual({
    name: 'Smith / Söhne',
    email: 'a@b.test',
    addresses: [{ city: 'Ulm', provinceCode: 'BW' }],
  })
})
