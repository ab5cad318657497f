import { sandbox } from '@test/sandbox'
import { Config } from '@/config'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import { InfluencerSocialNames, WithdrawalMethods } from '@/types'
import { createGid } from '@/utils/ids'
import { influencerDataSource as client, InfluencerApiError } from './index'
import { commissionBalances, withdrawals } from './normalizers'

const { Instagram, TikTok } = InfluencerSocialNames

/** What each operation takes first. */
async function signIn(name: string, number: number): Promise<[string, string]> {
  const [customerId, email] = [createGid('Customer', number), `${name}@shop.test`]
  const session = await shopifyDataSource.login(email, 'Passw0rd1')
  return [customerId, (await partnerDataSource.generateShopifyJwt(customerId, email, session.token)).token]
}
const answerNext = (body: unknown, status = 200) =>
  sandbox.fault({ service: 'ambassador', status, body, times: 1 })

let theo: [string, string]
beforeAll(async () => {
  theo = await signIn('theo', 7008)
})

test('a customer joins, and changes their accounts', async () => {
  const ada = await signIn('ada', 7001)
  expect(await client.fetchEnrollment(...ada)).toBeUndefined()
  await expect(client.createEnrollment(...ada, [{ channel: TikTok, link: 'a b' }])).rejects.toThrow(
    new InfluencerApiError('createEnrollment', { message: 'invalid tiktok handle' }),
  )
  const joined = await client.createEnrollment(...ada, [{ channel: TikTok, link: '@ada' }])
  expect(joined).toMatchObject({ cashTermsOfUse: true, storefront: false })

  await client.updateSocialLink(...ada, { channel: Instagram, link: 'ada' })
  await client.updateSocialLink(...ada, { channel: Instagram, link: 'ada.two' })
  await client.deleteSocialLink(...ada, TikTok)
  expect((await client.fetchEnrollment(...ada))?.socialLinks).toEqual([
    { channel: Instagram, link: 'ada.two' },
  ])
})

test('a token opens nothing of another customer', async () => {
  await expect(client.fetchBalances(createGid('Customer', 7007), theo[1])).rejects.toThrow('401')
  await expect(client.fetchEnrollment(theo[0], 'made-up')).rejects.toThrow('401')
})

test('only addresses of the shop get a short link, and only its refusal has a status code', async () => {
  const { shortLink } = await client.createCustomLink(...theo, `${Config.kvoDomain}/pages/faq`)
  expect(shortLink).toContain('links.localhost')
  const foreign = client.createCustomLink(...theo, 'https://example.com/')
  await expect(foreign).rejects.toMatchObject({ extras: { statusCode: 400 } })
  await sandbox.fault({ service: 'ambassador', drop: true, times: 1 })
  await expect(client.createCustomLink(...theo, 'x')).rejects.toMatchObject({
    extras: { statusCode: undefined },
  })
})

test('a made-up code connects no account', async () => {
  const connecting = client.authorizeWithdrawalMethod(...theo, WithdrawalMethods.PayPal, 'made-up')
  await expect(connecting).rejects.toThrow('400')
})

test('the pages of the payments add up to what was paid', async () => {
  const pages = await Promise.all([1, 2, 3].map((page) => client.fetchPayments(...theo, page, 20)))
  expect(pages.map((page) => [page?.results.length, page?.total])).toEqual([
    [20, 41],
    [20, 41],
    [1, 41],
  ])
  const paid = pages.flatMap((page) => page?.results ?? []).filter(({ status }) => status === 'paid')
  const sum = paid.reduce((total, { amount }) => total + amount.value.toNumber(), 0)
  expect((await client.fetchCommissions(...theo)).paid.value.toNumber()).toBe(sum)
})

test('an entry without a sum is left out of its page', async () => {
  await answerNext({
    total: 3,
    results: [{ orderId: 1 }, null, { orderId: 3, commission: 1.005, orderTransactions: null }],
  })
  const { results = [] } = (await client.fetchTransactions(...theo, 1, 20)) ?? {}
  expect(results.map(({ orderId, commission }) => [orderId, commission.value.toFixed(2)])).toEqual([
    ['3', '1.01'],
  ])
})

const kBalances = { availableBalance: 1, paymentMinimum: 25, paymentDate: '2030-01-15' }

test.each([
  ['fetchEnrollment', undefined, '[/accounts/:customerId]: No data in response'],
  ['fetchEnrollment', '<html>', 'enrollment'],
  ['fetchCommissions', { earnedMtd: '12.50', paidAllTime: 100 }, 'pending'],
  ['fetchBalances', { ...kBalances, availableBalance: null }, 'availableBalance'],
  ['fetchBalances', { ...kBalances, paymentDate: undefined }, 'paymentDate'],
  ['fetchBalances', { ...kBalances, paymentDate: 'soon' }, 'paymentDate'],
  ['fetchWithdrawals', {}, '[/accounts/:customerId/withdrawals]'],
] as const)('%s fails on the body %j', async (operation, body, message) => {
  await answerNext(body)
  const load = client[operation](...theo)
  await expect(load).rejects.toBeInstanceOf(InfluencerApiError)
  await expect(load).rejects.toThrow(message)
})

test.each([
  { now: new Date(2024, 1, 15), paymentDate: new Date(2024, 1, 15), showDisclaimer: true },
  { now: new Date(2024, 1, 15, 0, 0, 0, 1), paymentDate: new Date(2030, 0, 15), showDisclaimer: false },
])('at $now the next payout is on $paymentDate', ({ now, ...expected }) => {
  expect(commissionBalances(kBalances, now)).toMatchObject(expected)
})

test.each([
  { defaults: [false, true, true], accountType: 'PayPal', chosen: '2' },
  { defaults: [false, false], accountType: 'PayPal', chosen: '0' },
  { defaults: [true], accountType: 'Check', chosen: undefined },
])('of $accountType accounts $defaults, number $chosen is paid into', ({ defaults, accountType, chosen }) => {
  const accounts = defaults.map((defaultAccount, index) => ({
    accountType,
    defaultAccount,
    accountDisplayName: `${index}`,
  }))
  expect(withdrawals(accounts)).toEqual({
    hasWithdrawalMethod: chosen !== undefined,
    displayName: chosen,
    withdrawalMethod: 'PayPal',
  })
})
