/*
 * Fades the first list in, and later ones only when the item on the current page is a new object
 * that `itemsAreEqual` accepts as the same.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

const kFade = { easing: Easing.in(Easing.cubic) }

/** Softens the change when the current item is replaced by another form of itself. */
export function useUpdateFade<Item>(
  data: readonly Item[],
  page: number,
  itemsAreEqual?: (a: Item, b: Item) => boolean,
) {
  // Without a comparison `update` returns early, and nothing would raise the opacity from 0.
  const opacity = useSharedValue(itemsAreEqual ? 0 : 1)
  const shownData = useRef<readonly Item[]>(undefined)

  const update = useEffectEvent((next: readonly Item[]) => {
    const previous = shownData.current
    shownData.current = next
    if (!itemsAreEqual) return
    // The page may stand on a last card, which has no entry in `data`; undefined then means no
    // fade.
    const before = previous?.[page]
    const after = next[page]
    const isReplaced = before && after && before !== after && itemsAreEqual(before, after)
    if (previous && !isReplaced) return
    opacity.value = 0
    opacity.value = withTiming(1, kFade)
  })
  useEffect(() => update(data), [data])

  return useAnimatedStyle(() => ({ opacity: opacity.value }))
}
