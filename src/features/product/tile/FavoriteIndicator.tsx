/*
 * Draws a heart button that shows a tap's result at once and stores it later. A tap sets a local
 * choice, which overrides isFavorite, and starts a debounced send; after the pause, send calls
 * onAdd or onRemove through a queue, so that one storing follows another. When the newest send has
 * ended, well or badly, the local choice goes and isFavorite counts again. The owner must have
 * updated it by then, or the heart falls back to the old state.
 */
import { memo, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Spinner, SpinnerColorType } from '@/components/Spinner'
import { Touchable } from '@/components/Touchable'
import { playHaptic } from '@/platform/haptics'
import { Glyph } from '@/platform/photo'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { createQueue } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { createNewest } from '@/utils/results/newest'
import { useDebounceCallback } from '@/utils/useDebounceCallback'

export enum FavoriteIndicatorSize {
  pip = 'PIP',
  brandsList = 'brandsList',
  pdp = 'PDP',
}

export const kFavoriteIndicatorDiameterPIP = 28
export const kFavoriteIndicatorDiameterBrands = 24
export const kFavoriteIndicatorDiameterPDP = 44

/**
 * Padding lies inside the box: a diameter of 28 with 4 on each side leaves 20 for the heart.
 */
const box = (diameter: number, padding: number) => ({ width: diameter, height: diameter, padding })

export const sizeTypeToHeight = {
  [FavoriteIndicatorSize.pip]: box(kFavoriteIndicatorDiameterPIP, 4),
  [FavoriteIndicatorSize.brandsList]: box(kFavoriteIndicatorDiameterBrands, 2),
  [FavoriteIndicatorSize.pdp]: box(kFavoriteIndicatorDiameterPDP, 8),
}

/**
 * Widens the touch area beyond the drawn box: pip reaches 28 + 12 + 12 = 52 each way.
 */
export const sizeTypeToSlop = {
  [FavoriteIndicatorSize.pip]: { top: 12, right: 12, bottom: 12, left: 12 },
  [FavoriteIndicatorSize.brandsList]: { top: 8, right: 12, bottom: 8, left: 12 },
  [FavoriteIndicatorSize.pdp]: { top: 8, right: 8, bottom: 8, left: 8 },
}

type Props = {
  /** What is stored */
  isFavorite?: boolean
  /**
   * The promise has to settle, since later choices wait in the queue until it does.
   */
  onAdd?: () => Promise<unknown>
  onRemove?: () => Promise<unknown>
  sizeType: FavoriteIndicatorSize
  containerStyle?: StyleProp<ViewStyle>
  /** Shows a spinner in place of the heart until a removal has ended. */
  spinnerOnRemove?: boolean
  accessibilityLabel?: string
  /** Whose heart it is. Needed where the same heart serves one item after the other, as in the tiles of a long list. */
  itemId?: string
}

const kPause = 500

/** A heart that answers each tap at once, and tells its owner of the last choice alone. */
export const FavoriteIndicator = memo(function FavoriteIndicator({
  isFavorite = false,
  onAdd,
  onRemove,
  sizeType,
  containerStyle,
  spinnerOnRemove,
  accessibilityLabel,
  itemId,
}: Props) {
  /** Not stored yet; absent when what is stored holds. */
  const [chosen, setChosen] = useState<{ wanted: boolean; itemId?: string }>()
  // A choice counts only for the item it was made on, so a reused heart does not show it for the
  // next one. Without an itemId both sides are undefined and the choice holds.
  const choice = chosen?.itemId === itemId ? chosen?.wanted : undefined
  const [newest] = useState(createNewest)
  // Made once per mounted heart; a new queue in each render would let two storings overlap.
  const [enqueue] = useState(createQueue)

  const send = useDebounceCallback(
    async (wanted: boolean, isNewest: () => boolean) => {
      // Two quick taps on an empty heart end in one onRemove call, so it must cope with an item
      // that was never stored.
      const store = wanted ? onAdd : onRemove
      // Catching the failure here lets the next line run, which also ends the spinner.
      if (store) await enqueue(store).catch(reportError)
      // An older send that ends after a newer tap must leave that tap's choice alone, or the heart
      // would flip back meanwhile.
      if (isNewest()) setChosen(undefined)
    },
    [itemId],
    kPause,
    { neverDrop: true },
  )
  const toggle = () => {
    // Starts from what is shown, not what is stored, so a second tap before storing undoes the
    // first.
    const wanted = !(choice ?? isFavorite)
    setChosen({ wanted, itemId })
    send(wanted, newest.start())
    playHaptic('impactHeavy')
  }

  const outline = sizeType === FavoriteIndicatorSize.pdp ? iconRegistry.heart : iconRegistry.heartSmall
  const heart = (
    <Glyph
      picture={(choice ?? isFavorite) ? iconRegistry.heartBlack : outline}
      style={favoriteIndicatorStyle.heart}
    />
  )
  return (
    <View style={[favoriteIndicatorStyle.container, containerStyle]}>
      {spinnerOnRemove && choice === false ? (
        <Spinner color={SpinnerColorType.dark} containerStyle={favoriteIndicatorStyle.spinner} />
      ) : (
        <Touchable
          activeOpacity={0.5}
          accessibilityLabel={accessibilityLabel}
          hitSlop={sizeTypeToSlop[sizeType]}
          onPress={toggle}
          style={[favoriteIndicatorStyle.heartBox, sizeTypeToHeight[sizeType]]}
        >
          {heart}
        </Touchable>
      )}
    </View>
  )
})

export const favoriteIndicatorStyle = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: kFavoriteIndicatorDiameterPDP / 2,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  heartBox: { alignItems: 'center', justifyContent: 'center' },
  heart: { width: '83%', height: '83%' },
  spinner: { width: 16, height: 16, margin: 4 },
})
