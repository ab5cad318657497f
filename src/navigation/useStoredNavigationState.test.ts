/*
 * Stores a state through one instance of the hook and reads it through a second, as a restart
 * would, to check that the setting decides whether it comes back.
 */
import type { NavigationState } from '@react-navigation/native'
import { renderHook, waitFor } from '@testing-library/react-native'
import { Config } from '@/config'
import { useStoredNavigationState } from './useStoredNavigationState'

const kState = { index: 0, routes: [{ key: 'cart-1', name: 'cart' }] } as NavigationState

test.each([
  { setting: 'never', restored: undefined },
  { setting: 'always', restored: kState },
] as const)('with "$setting" the next start begins with $restored', async ({ setting, restored }) => {
  const before = await renderHook(useStoredNavigationState)
  await before.result.current.onNavigationStateChange(kState)

  // Has to precede the second render, because the hook reads the setting for its first state.
  jest.replaceProperty(Config, 'persistNavigation', setting)
  const { result } = await renderHook(useStoredNavigationState)
  await waitFor(() => expect(result.current.isNavigationStateRestored).toBe(true))
  expect(result.current.initialNavigationState).toEqual(restored)
})
