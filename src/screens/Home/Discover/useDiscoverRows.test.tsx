import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { personalizationActions } from '@/store/personalization/personalizationSlice'
import { addRecentlyViewed, loadRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { setupStore } from '@/store/store'
import { useDiscoverRows } from './useDiscoverRows'

function setUp() {
  const store = setupStore()
  const takePreferences = (color: string) =>
    act(async () => {
      const value = { options: { colors: { [color]: true } } }
      store.dispatch({ type: personalizationActions.fetchStylePreferences.done, value })
    })
  const render = (isAwaited = false) =>
    renderHook(() => useDiscoverRows(isAwaited), {
      wrapper: ({ children }) => <AppFrame store={store}>{children}</AppFrame>,
    })
  return { store, takePreferences, render }
}

const feedQueries = async () => (await sandbox.requests('partner', 'GET /Discover')).map(({ query }) => query)

beforeEach(() => sandbox.reset())

test('the feed begins anew for another taste, not when the same one is read again', async () => {
  const { store, takePreferences, render } = setUp()
  await loadRecentlyViewed(store.dispatch)
  await takePreferences('red')
  const { result } = await render()
  await waitFor(() => expect(result.current.rows.length).toBeGreaterThan(0))
  const { rows } = result.current
  await takePreferences('red')
  expect(result.current.rows).toBe(rows)
  await takePreferences('blue')
  await waitFor(() => {
    expect(result.current.rows).not.toBe(rows)
    expect(result.current.rows.length).toBeGreaterThan(0)
  })
  expect(await feedQueries()).toHaveLength(2)
})

test('all pages of a feed use the taste that it began with, and none repeats a product', async () => {
  const { store, takePreferences, render } = setUp()
  await loadRecentlyViewed(store.dispatch)
  await takePreferences('red')
  const { result } = await render()
  await waitFor(() => expect(result.current.rows).toHaveLength(25))

  const [first] = result.current.rows.flat()
  await act(() => addRecentlyViewed(store.dispatch, first!))
  // Something new pushes the end of the first page into the second one.
  await sandbox.data({ products: [{ id: 1, title: 'Red Coat', options: { Color: ['Red'] } }] })
  await act(() => result.current.loadNext())
  const ids = result.current.rows.flat().map(({ id }) => id)
  expect(ids.length).toBeGreaterThan(75)
  expect(new Set(ids).size).toBe(ids.length)
  const [one, two] = await feedQueries()
  expect(two).toEqual({ ...one, page: '2' })

  await act(() => result.current.reset())
  expect((await feedQueries())[2]).toMatchObject({ page: '1', products: expect.any(String) })
})

test('who looks at the feed waits a few seconds for their taste, and keeps what is shown when it comes', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'performance'] })
  const { takePreferences, render } = setUp()
  const { result } = await render(true)
  await act(() => jest.advanceTimersByTime(5000))
  jest.useRealTimers()
  await waitFor(() => expect(result.current.rows.length).toBeGreaterThan(0))
  const { rows } = result.current
  await takePreferences('red')
  expect(result.current.rows).toBe(rows)
  await takePreferences('blue')
  await waitFor(() => expect(result.current.rows).not.toBe(rows))
})
