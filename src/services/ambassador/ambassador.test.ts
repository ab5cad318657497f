import { sandbox } from '@test/sandbox'
import { Config } from '@/config'
import { shopifyDataSource } from '@/services/shopify'
import { InfluencerSocialNames, WithdrawalMethods } from '@/types'
import { createGid } from '@/utils/ids'
import { influencerDataSource as client, InfluencerApiError } from './index'
import { commissionBalances, withdrawals } from './normalizers'

const { Instagram, TikTok } = InfluencerSocialNames

/** What each operation takes first. */
const member = (name: string, number: number) => ({
  customerId: createGid('Customer', number),
  email: `${name}@shop.test`,
})
const [ada, iris, theo] = [member('ada', 7001), member('iris', 7007), member('theo', 7008)]
const signIn = ({ email }: typeof ada) => shopifyDataSource.login(email, 'Passw0rd1')
const answerNext = (body: unknown, status = 200) =>
  sandbox.fault({ service: 'ambassador', status, body, times: 1 })

beforeEach(() => signIn(theo))

test('a customer joins, and changes their accounts', async () => {
  await signIn(ada)
  expect(await client.fetchEnrollment(ada)).toBeUndefined()
  await expect(client.createEnrollment(ada, [{ channel: TikTok, link: 'a b' }])).rejects.toThrow(
    new InfluencerApiError('createEnrollment', { message: 'invalid tiktok handle' }),
  )
  const joined = await client.createEnrollment(ada, [{ channel: TikTok, link: '@ada' }])
  expect(joined).toMatchObject({ cashTermsOfUse: true, storefront: false })

  await client.updateSocialLink(ada, { channel: Instagram, link: 'ada' })
  await client.updateSocialLink(ada, { channel: Instagram, link: 'ada.two' })
  await client.deleteSocialLink(ada, TikTok)
  expect((await client.fetchEnrollment(ada))?.socialLinks).toEqual([{ channel: Instagram, link: 'ada.two' }])
})

test('a token opens nothing of another customer', async () => {
  await expect(client.fetchBalances(iris)).rejects.toThrow('401')
})

test('only addresses of the shop get a short link, and only its refusal has a status code', async () => {
  const { shortLink } = await client.createCustomLink(theo, `${Config.kvoDomain}/pages/faq`)
  expect(shortLink).toContain('links.localhost')
  const foreign = client.createCustomLink(theo, 'https://example.com/')
  await expect(foreign).rejects.toMatchObject({ extras: { statusCode: 400 } })
  await sandbox.fault({ service: 'ambassador', drop: true, times: 1 })
  await expect(client.createCustomLink(theo, 'x')).rejects.toMatchObject({
    extras: { statusCode: undefined },
  })
})

test('a made-up code connects no account', async () => {
  const connecting = client.authorizeWithdrawalMethod(theo, WithdrawalMethods.PayPal, 'made-up')
  await expect(connecting).rejects.toThrow('400')
})

test('what was earned is paid, payable or pending', async () => {
  const pages = await Promise.all([1, 2, 3].map((page) => client.fetchPayments(theo, page, 20)))
  expect(pages.map((page) => [page?.results.length, page?.total])).toEqual([
    [20, 41],
    [20, 41],
    [1, 41],
  ])
  const paid = pages.flatMap((page) => page?.results ?? []).filter(({ status }) => status === 'paid')
  const sum = paid.reduce((total, { amount }) => total + amount.value.toNumber(), 0)
  const figures = await client.fetchCommissions(theo)
  expect(figures.paid.value.toNumber()).toBe(sum)

  const { results = [] } = (await client.fetchTransactions(theo, 1, 30)) ?? {}
  const earned = (isPending: boolean) =>
    results
      .filter(({ pending }) => pending === isPending)
      .reduce((total, { commission }) => total + commission.value.toNumber(), 0)
  const { availableBalance } = await client.fetchBalances(theo)
  expect(earned(true)).toBe(figures.pending.value.toNumber())
  expect(earned(false)).toBe(sum + availableBalance.value.toNumber())
})

test('an entry without a sum is left out of its page', async () => {
  await answerNext({
    total: 3,
    results: [{ orderId: 1 }, null, { orderId: 3, commission: 1.005, orderTransactions: null }],
  })
  const { results = [] } = (await client.fetchTransactions(theo, 1, 20)) ?? {}
  expect(results.map(({ orderId, commission }) => [orderId, commission.value.toFixed(2)])).toEqual([
    ['3', '1.01'],
  ])
})

const kBalances = { availableBalance: 1, paymentMinimum: 25, paymentDate: '2030-01-15' }

test.each([
  ['fetchEnrollment', undefined, '[/accounts/:customerId]: No data in response'],
  ['fetchEnrollment', '<html>', 'enrollment'],
  ['fetchCommissions', { earnedMtd: '12.50', paidAllTime: 100 }, 'pending'],
  ['fetchCommissions', { earnedMtd: '1,234.50', paidAllTime: 100, pending: 0 }, 'earnedMtd'],
  ['fetchBalances', { ...kBalances, availableBalance: null }, 'availableBalance'],
  ['fetchBalances', { ...kBalances, paymentDate: undefined }, 'paymentDate'],
  ['fetchBalances', { ...kBalances, paymentDate: 'soon' }, 'paymentDate'],
  ['fetchWithdrawals', {}, '[/accounts/:customerId/withdrawals]'],
] as const)('%s fails on the body %j', async (operation, body, message) => {
  await answerNext(body)
  const load = client[operation](theo)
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
