import { holdNextAnswer, loseNextAnswer } from '@test/lostAnswers'
import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { createElement, type PropsWithChildren } from 'react'
import { shopifyDataSource } from '@/services/shopify'
import { login } from '@/store/account/accountActionFunctions'
import { appStore } from '@/store/store'
import { isFailure } from '@/utils/errors'
import { useAccountAddresses } from './AddressesContext'

const home = {
  firstName: 'Ada',
  lastName: 'Byron',
  address1: '1 Elm Street',
  city: 'Dallas',
  stateCode: 'TX',
  countryCode: 'US',
  postalCode: '75201',
  phone: '2145550100',
  preferred: true,
}
beforeEach(() => sandbox.reset())

const saved = () => shopifyDataSource.fetchSavedAddresses()

test('what the service did counts, although its answer got lost', async () => {
  await shopifyDataSource.login('ada@shop.test', 'Passw0rd1')
  const { result } = await renderHook(useAccountAddresses, { wrapper: AppFrame })
  loseNextAnswer('customerAddressCreate')
  const created = await act(() => result.current.create(home))
  expect(await saved()).toMatchObject([{ ...home, id: created.id, stateCode: 'Texas' }])

  loseNextAnswer('customerAddressUpdate')
  await act(() => result.current.update({ ...created, city: 'Austin' }))
  expect(await saved()).toMatchObject([{ city: 'Austin' }])

  loseNextAnswer('customerAddressDelete')
  expect(await act(() => result.current.delete(created.id))).toBe(true)
})

test('an address is not saved twice by trying again, while nobody can tell what became of it', async () => {
  await shopifyDataSource.login('ada@shop.test', 'Passw0rd1')
  const { result } = await renderHook(useAccountAddresses, { wrapper: AppFrame })
  await sandbox.fault({ service: 'commerce', operation: 'savedAddresses', status: 500, times: 1 })
  loseNextAnswer('customerAddressCreate')
  await act(() => expect(result.current.create(home)).rejects.toThrow())
  await act(() => result.current.create(home))
  expect(await saved()).toHaveLength(1)
})

test('who wants the default address and gets no answer hears of it, and has it at the second try', async () => {
  await shopifyDataSource.login('ada@shop.test', 'Passw0rd1')
  const { result } = await renderHook(useAccountAddresses, { wrapper: AppFrame })
  const first = await act(() => result.current.create({ ...home, city: 'Waco' }))
  const office = await act(() =>
    result.current.create({ ...home, address1: '2 Oak Street', preferred: false }),
  )
  const operation = 'customerDefaultAddressUpdate'
  await sandbox.fault({ service: 'commerce', operation, status: 500, times: 2 })
  const prefer = () => result.current.update({ ...office, preferred: true }, office)
  await act(() => expect(prefer()).rejects.toThrow())
  expect(await act(prefer)).toMatchObject({ id: office.id, preferred: true })
  expect(await saved()).toMatchObject([{ id: first.id, preferred: false }, { preferred: true }])
})

/** As a page of a signed-in customer shows them */
async function openBook() {
  await login(appStore.dispatch, 'ada@shop.test', 'Passw0rd1')
  const wrapper = ({ children }: PropsWithChildren) => createElement(AppFrame, { store: appStore, children })
  return () => renderHook(useAccountAddresses, { wrapper })
}

test('a change that begins while the last one is still saved, with its page closed, leaves that one as it is', async () => {
  const open = await openBook()
  const shown = await shopifyDataSource.addSavedAddress(home)
  const page = await open()
  await act(() => page.result.current.refresh())
  await sandbox.fault({ service: 'commerce', operation: 'customerAddressUpdate', hold: true })
  let moves: Promise<unknown> | undefined
  await act(async () => {
    moves = page.result.current.update({ ...shown, city: 'Austin' }, shown)
  })
  await page.unmount()
  const { result } = await open()
  await act(async () => {
    const corrects = result.current.update({ ...shown, postalCode: '73301' }, shown)
    await sandbox.endFaults()
    await Promise.all([moves, corrects])
  })
  expect(await saved()).toMatchObject([{ city: 'Austin', postalCode: '73301' }])
})

test('an address of who has left while the list was on its way is not sent for the next customer', async () => {
  const open = await openBook()
  const shown = await shopifyDataSource.addSavedAddress(home)
  const { result } = await open()
  await sandbox.forgetRequests()
  const release = holdNextAnswer('"operationName":"savedAddresses"')
  let saving: Promise<unknown> | undefined
  await act(async () => {
    saving = Promise.allSettled([result.current.update({ ...shown, city: 'Austin' }, shown)])
  })
  await waitFor(async () => expect(await sandbox.requests('commerce', 'savedAddresses')).toHaveLength(1))
  await act(() => login(appStore.dispatch, 'ben@shop.test', 'Passw0rd1'))
  release()
  await act(async () => void (await saving))
  expect(await sandbox.requests('commerce', 'customerAddressUpdate')).toEqual([])
})

test('to leave while the list is on its way is no failure', async () => {
  const { result, unmount } = await (await openBook())()
  await sandbox.fault({ service: 'commerce', operation: 'savedAddresses', hold: true })
  let isReported: boolean | undefined
  await act(async () => {
    result.current.refresh().catch((error) => {
      isReported = isFailure(error)
    })
  })
  const readings = () => sandbox.requests('commerce', 'savedAddresses')
  await waitFor(async () => expect(await readings()).toHaveLength(1))
  await unmount()
  await sandbox.endFaults()
  await waitFor(() => expect(isReported).toBe(false))
})
