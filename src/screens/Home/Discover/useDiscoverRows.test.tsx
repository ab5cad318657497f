import { AppFrame } from '@test/render'
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { personalizationActions } from '@/store/personalization/personalizationSlice'
import { loadRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { setupStore } from '@/store/store'
import { useDiscoverRows } from './useDiscoverRows'

test('the feed begins anew for another taste, not when the same one is read again', async () => {
  const store = setupStore()
  const takePreferences = (color: string) =>
    act(async () => {
      const value = { options: { colors: { [color]: true } } }
      store.dispatch({ type: personalizationActions.fetchStylePreferences.done, value })
    })

  await loadRecentlyViewed(store.dispatch)
  await takePreferences('red')
  const { result } = await renderHook(useDiscoverRows, {
    wrapper: ({ children }) => <AppFrame store={store}>{children}</AppFrame>,
  })
  await waitFor(() => expect(result.current.rows.length).toBeGreaterThan(0))
  const { rows } = result.current
  await takePreferences('red')
  expect(result.current.rows).toBe(rows)
  await takePreferences('blue')
  await waitFor(() => {
    expect(result.current.rows).not.toBe(rows)
    expect(result.current.rows.length).toBeGreaterThan(0)
  })
  expect(await sandbox.requests('partner', 'GET /Discover')).toHaveLength(2)
})
