/*
 * Writes the navigation state at each change, and reads it back at mount when the setting is
 * 'always' or 'prod'. With another setting the restored flag is true from the first render and
 * nothing is read, though changes are still written.
 */
import type { NavigationState } from '@react-navigation/native'
import { useState } from 'react'
import { Config } from '@/config'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'

/** Keeps the open screens over a restart, where the configuration asks for that. */
export function useStoredNavigationState() {
  const [initialNavigationState, setInitialState] = useState<NavigationState>()
  const [isNavigationStateRestored, setIsRestored] = useState(
    !['always', 'prod'].includes(Config.persistNavigation),
  )

  const restoreState = async () => {
    // A failed read is reported instead of thrown, so the flag below still turns true and nobody
    // waits for it forever.
    const stored = await getStorageItem<NavigationState>(ContainerKeys.NavigationState).catch(reportError)
    if (stored) setInitialState(stored)
    setIsRestored(true)
  }
  useComponentDidMount(() => isNavigationStateRestored || restoreState())

  const onNavigationStateChange = async (state?: NavigationState) => {
    await setStorageItem(ContainerKeys.NavigationState, state)
  }
  return { initialNavigationState, isNavigationStateRestored, onNavigationStateChange, restoreState }
}
