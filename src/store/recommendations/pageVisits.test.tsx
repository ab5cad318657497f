import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { nostoDataSource } from '@/services/nosto'
import { renewReadings } from '@/utils/results'
import { useNostoCategoryPage, useNostoLandingPage, useNostoProductPage } from './pageVisits'

beforeEach(async () => {
  await sandbox.endFaults()
  await nostoDataSource.fetchSession()
  await sandbox.forgetRequests()
})

const visited = async () =>
  (await sandbox.requests('recommendations')).map(({ body }) => body.variables.productId)
const brandOf = ({ current: [result] }: { current: ReturnType<typeof useNostoProductPage> }) =>
  result?.moreFromBrand?.products[0]?.brandInfo?.brand

test('of two products opened in a row the second one counts, however slow the first is', async () => {
  await sandbox.fault({ service: 'recommendations', delay: 600, times: 1 })
  const { result, rerender } = await renderHook(useNostoProductPage, {
    wrapper: AppFrame,
    initialProps: '101',
  })
  await waitFor(async () => expect(await visited()).toEqual(['101']))
  await rerender('104')
  await waitFor(() => expect(brandOf(result)).toBe('Bolt'))
  await new Promise((resolve) => setTimeout(resolve, 700))
  expect(brandOf(result)).toBe('Bolt')
  expect(await visited()).toEqual(['101', '104'])
})

test('a failed visit leaves what was there, but nothing of another page', async () => {
  const { result, rerender } = await renderHook(useNostoProductPage, {
    wrapper: AppFrame,
    initialProps: '101',
  })
  await waitFor(() => expect(brandOf(result)).toBe('Acme'))
  await sandbox.fault({ service: 'recommendations', status: 500 })
  await act(() => result.current[2]())
  expect(await visited()).toHaveLength(2)
  expect(brandOf(result)).toBe('Acme')

  await rerender('104')
  expect(result.current[0]).toBeUndefined()
  await waitFor(async () => expect(await visited()).toHaveLength(3))
  await waitFor(() => expect(result.current[1]).toBe(false))
  expect(result.current[0]).toBeUndefined()
  await sandbox.endFaults()
  await act(() => renewReadings())
  expect(brandOf(result)).toBe('Bolt')
})

test('a landing page asks once for its slots, and not at all without any', async () => {
  const { result, rerender } = await renderHook(
    (slots?: Record<string, string>) => useNostoLandingPage('corvane://landing/picks', slots),
    { wrapper: AppFrame, initialProps: {} },
  )
  await waitFor(() => expect(result.current[0]).toEqual({}))
  expect(await visited()).toEqual([])

  await rerender({ ' picks ': 'app-landing-picks-1' })
  await Promise.all([result.current[2](), result.current[2]()])
  await waitFor(() => expect(result.current[0]?.[' picks ']?.products).toHaveLength(12))
  expect(await visited()).toHaveLength(1)
})

test('a category without its path asks for nothing', async () => {
  const { result } = await renderHook(() => useNostoCategoryPage('Dresses', [], { picks: 'slot' }), {
    wrapper: AppFrame,
  })
  await waitFor(() => expect(result.current[1]).toBe(false))
  expect(result.current[0]).toBeUndefined()
  expect(await visited()).toEqual([])
})
