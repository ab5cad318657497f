import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { influencerDataSource } from '@/services/ambassador'
import { login, logout } from '@/store/account/accountActionFunctions'
import { appStore } from '@/store/store'
import { InfluencerSocialNames } from '@/types'
import { useInfluencerEnrollment } from './useInfluencerEnrollment'

const { dispatch } = appStore
const read = { service: 'ambassador', operation: 'GET /accounts/:id' }
const write = { service: 'ambassador', operation: 'PUT /accounts/:id/socials/:channel' }

const kOfIris = 'Iris’s Picks'

const signIn = (name: string) => login(dispatch, `${name}@shop.test`, 'Passw0rd1')
async function openProgram() {
  const { result, unmount } = await renderHook(useInfluencerEnrollment, {
    wrapper: ({ children }: { children: ReactNode }) => AppFrame({ store: appStore, children }),
  })
  const payoutsLoaded = (siteTitle: string) =>
    waitFor(() => {
      const loaded = { loading: false, value: expect.anything() }
      const enrollment = expect.objectContaining({ siteTitle })
      expect(result.current).toMatchObject({ enrollment, balanceData: loaded, withdrawalsData: loaded })
    })
  return { result, unmount, payoutsLoaded }
}

beforeEach(async () => {
  await logout(dispatch, true)
  await sandbox.reset()
})

test('of two loads that overlap the newer one counts', async () => {
  await signIn('iris')
  const { result, payoutsLoaded } = await openProgram()
  await payoutsLoaded(kOfIris)

  // The older answer says that she has not joined.
  await sandbox.fault({ ...read, hold: true, status: 404, times: 1 })
  const { older } = await act(async () => ({ older: result.current.fetchEnrollment() }))
  await waitFor(async () => expect(await sandbox.requests(read.service, read.operation)).toHaveLength(2))
  await act(() => result.current.fetchEnrollment())
  await payoutsLoaded(kOfIris)
  await act(() => Promise.all([sandbox.endFaults(), older]))
  expect(result.current.enrollment).toBeDefined()
})

test('joining without a customer fails, and asks nothing', async () => {
  const { result } = await openProgram()
  await expect(result.current.createEnrollment([])).rejects.toThrow()
  expect(await sandbox.requests(read.service)).toEqual([])
})

test('what is still to be read or sent is dropped once another customer is there', async () => {
  await signIn('iris')
  const closed = await openProgram()
  const { result, payoutsLoaded } = await openProgram()
  await payoutsLoaded(kOfIris)
  await closed.unmount()
  await sandbox.fault({ ...write, hold: true })
  const { changeEnrollment, fetchEnrollment } = result.current
  const social = { channel: InfluencerSocialNames.Instagram, link: 'iris.two' }
  const change = () =>
    changeEnrollment(
      (member) => influencerDataSource.updateSocialLink(member, social),
      () => ({ socialLinks: [social] }),
    )
  const waiting = await act(async () => [change(), change(), fetchEnrollment()])
  await waitFor(async () => expect(await sandbox.requests(write.service, write.operation)).toHaveLength(1))
  await act(() => signIn('theo'))
  await act(() => Promise.all([sandbox.endFaults(), Promise.allSettled(waiting)]))
  await payoutsLoaded('Theo’s Picks')
  await closed.result.current.fetchBalances()
  expect(await sandbox.requests(write.service, write.operation)).toHaveLength(1)
  const tokens = await sandbox.requests('partner', 'POST /auth/tokens/jwt/shopify')
  expect(tokens.map(({ body }) => body.userId)).toEqual(['7007', '7008'])
})
