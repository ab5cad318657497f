import { renderHook, waitFor } from '@testing-library/react-native'
import { partnerDataSource } from '@/services/partner'
import { createGid } from '@/utils/ids'
import { useShopifyJwt } from './useShopifyJwt'

const [iris, theo] = [createGid('Customer', 7007), createGid('Customer', 7008)]

test('a token is on its way from the first drawing, and is never handed to the next customer', async () => {
  const expiresAt = new Date(Date.now() + 1e6)
  await partnerDataSource.setShopifyJwt({ token: 'stored', customerId: iris, expiresAt })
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
