import { sandbox } from '@test/sandbox'
import { renderHook, waitFor } from '@testing-library/react-native'
import { partnerDataSource } from '@/services/partner'
import { shopifyDataSource } from '@/services/shopify'
import { createGid } from '@/utils/ids'
import { obtainShopifyJwt } from './obtainShopifyJwt'
import { useShopifyJwt } from './useShopifyJwt'

const [iris, theo] = [createGid('Customer', 7007), createGid('Customer', 7008)]
const store = (customerId: string, timeLeft: number) =>
  partnerDataSource.setShopifyJwt({ token: 'stored', customerId, expiresAt: new Date(Date.now() + timeLeft) })

beforeEach(async () => {
  await sandbox.reset()
  await shopifyDataSource.forgetTokens()
  await shopifyDataSource.login('iris@shop.test', 'Passw0rd1')
})

test.each([
  { which: 'her own', owner: iris, timeLeft: 1e6, requests: 0 },
  { which: 'an expired', owner: iris, timeLeft: -1000, requests: 1 },
  { which: 'another customer’s', owner: theo, timeLeft: 1e6, requests: 1 },
])('with $which token stored, $requests are asked for', async ({ owner, timeLeft, requests }) => {
  await store(owner, timeLeft)
  const token = await obtainShopifyJwt(iris, 'iris@shop.test')
  expect(token === 'stored').toBe(requests === 0)
  expect(await sandbox.requests('partner')).toHaveLength(requests)
  await waitFor(async () =>
    expect(await partnerDataSource.getShopifyJwt()).toMatchObject({ token, customerId: iris }),
  )
})

test('a token that arrives after the sign-out is not stored', async () => {
  const send = fetch
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    await shopifyDataSource.forgetTokens()
    return send(...request)
  })
  expect(await obtainShopifyJwt(iris, 'iris@shop.test')).toBeDefined()
  expect(await sandbox.requests('partner')).toHaveLength(1)
  expect(await partnerDataSource.getShopifyJwt()).toBeUndefined()
})

test('a token is on its way from the first drawing, and is never handed to the next customer', async () => {
  await store(iris, 1e6)
  const seen: unknown[][] = []
  const { result, rerender } = await renderHook(
    (customerId: string) => {
      const state = useShopifyJwt(customerId, 'any@shop.test')
      seen.push([customerId, state[0], state[1]])
      return state
    },
    { initialProps: iris },
  )
  await waitFor(() => expect(result.current[0]).toBe('stored'))
  await rerender(theo)
  await waitFor(() => expect(result.current[1]).toBe(false))
  expect(seen[0]).toEqual([iris, undefined, true])
  expect(seen.filter(([customerId, token]) => customerId === theo && token)).toEqual([])
})
