import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { shopifyDataSource } from '@/services/shopify'
import { useInfluencerEnrollment } from './useInfluencerEnrollment'

const read = { service: 'ambassador', operation: 'GET /accounts/:id' }

beforeEach(() => sandbox.reset())

test('of two loads that overlap the newer one counts', async () => {
  await shopifyDataSource.login('iris@shop.test', 'Passw0rd1')
  const iris = await shopifyDataSource.fetchAccount()
  const { result } = await renderHook(() => useInfluencerEnrollment(iris))
  const payoutsLoaded = () =>
    waitFor(() => {
      const loaded = { loading: false, value: expect.anything() }
      expect(result.current).toMatchObject({ balanceData: loaded, withdrawalsData: loaded })
    })
  await payoutsLoaded()

  // The older answer says that she has not joined.
  await sandbox.fault({ ...read, hold: true, status: 404, times: 1 })
  const { older } = await act(async () => ({ older: result.current.fetchEnrollment() }))
  await waitFor(async () => expect(await sandbox.requests(read.service, read.operation)).toHaveLength(2))
  await act(() => result.current.fetchEnrollment())
  await payoutsLoaded()
  await act(() => Promise.all([sandbox.endFaults(), older]))
  expect(result.current.enrollment).toBeDefined()
})

test('joining without a customer fails, and asks nothing', async () => {
  const { result } = await renderHook(() => useInfluencerEnrollment())
  await expect(result.current.createEnrollment([])).rejects.toThrow()
  expect(await sandbox.requests(read.service)).toEqual([])
})
