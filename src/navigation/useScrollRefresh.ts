import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

type List = { scrollToOffset(place: { offset: number; animated?: boolean }): void }
type TabNavigation = NavigationProp<
  ParamListBase,
  string,
  undefined,
  any,
  object,
  { tabPress: { data: undefined } }
>

/**
 * Pressing the tab of the list in view leads back to its top; from there it asks for what is new. Of a screen with
 * several pages, each says whether it is the one shown.
 */
export function useScrollRefresh<T extends List>(refresh: () => unknown, isShown = true) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const list = useRef<T>(null)
  const offset = useRef(0)

  const onTabPress = useEffectEvent(() => {
    // A page above the tab's first one is closed by that press.
    if (!isShown || !navigation.isFocused() || navigation.getState().index > 0) return
    if (offset.current > 0) list.current?.scrollToOffset({ offset: 0, animated: true })
    else refresh()
  })
  useEffect(
    () => navigation.getParent<TabNavigation>()?.addListener('tabPress', () => onTabPress()),
    [navigation],
  )

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
  }
  return [list, onScroll] as const
}
