import { useNavigation } from '@react-navigation/native'
import { type ReactElement, useLayoutEffect } from 'react'
import { spacing } from '@/theme/layout'
import { useAppNavigation } from './useAppNavigation'

/** Puts an element at the right end of the header, or clears the place. */
export function useHeaderRightUpdater(element?: ReactElement) {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: element && (() => element) })
  }, [navigation, element])
}

export function useHeaderLeftUpdater(element?: ReactElement) {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: element && (() => element),
      // Only the browser's header reads this; a phone's keeps that distance by itself.
      ...(element && { headerLeftContainerStyle: { paddingStart: spacing.medium } }),
    })
  }, [navigation, element])
}

export function useTitleUpdater(title: string) {
  const { updateTitle } = useAppNavigation()
  useLayoutEffect(() => updateTitle(title), [updateTitle, title])
}
