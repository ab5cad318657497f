/*
 * Draws a round icon button that can open once into a pill with its text and close again. After
 * mounting it asks checkShouldAnimate, and on true OpeningPill takes the place of the plain View.
 * Its keyframes change the width alone. Nothing swaps the View back: the animation ends at the
 * closed width, where the pill looks like the plain button.
 */
import { useState } from 'react'
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import Animated, { useReducedMotion } from 'react-native-reanimated'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { Glyph } from '@/platform/photo'
import { colors } from '@/theme/colors'
import { timing } from '@/theme/layout'
import type { Picture } from '@/theme/registries'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'

type Props = {
  icon: Picture
  /** Of the closed button, which shows its icon alone. */
  diameter: number
  padding: number
  /**
   * With 100 here, a diameter of 36 and a padding of 8, the pill opens to 108 and the text takes
   * 100 - 36 + 8 = 72. Less the padding on both sides, 20 are left for the icon, as in the closed
   * button.
   */
  textWidthOpen: number
  textStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
  containerStyle?: StyleProp<ViewStyle>
  /** Asked once: whether the button shall open for a moment to say what it does. */
  checkShouldAnimate?: () => Promise<boolean>
  onDidAnimateHint?: () => void
  onPress?: () => unknown
}

export function FindSimilarButton({
  icon,
  diameter,
  padding,
  textWidthOpen,
  textStyle,
  iconStyle,
  containerStyle,
  checkShouldAnimate,
  onDidAnimateHint,
  onPress,
}: Props) {
  const [showsHint, setShowsHint] = useState(false)
  useComponentDidMount(() => {
    // Without the callback the whole chain is skipped, and the button stays closed.
    checkShouldAnimate?.()
      .then((shouldAnimate) => {
        if (!shouldAnimate) return
        setShowsHint(true)
        // Told as the hint starts, not once it has closed, and also where reduced motion keeps the
        // pill shut.
        onDidAnimateHint?.()
      })
      .catch(reportError)
  })

  // Height and least width are equal and the radius is half of them, which makes the closed button
  // a circle.
  const $pill = [
    $findSimilarButton.pill,
    { height: diameter, minWidth: diameter, borderRadius: diameter / 2, padding },
  ]
  const lens = <Glyph picture={icon} style={iconStyle} />
  return (
    <Touchable
      accessibilityLabel={translate('screenTitles.findSimilar')}
      hitSlop={{ right: 8, bottom: 8, left: 8 }}
      onPress={onPress}
      style={containerStyle}
    >
      {showsHint ? (
        <OpeningPill style={$pill} from={diameter} to={textWidthOpen + padding}>
          {lens}
          <Text
            numberOfLines={1}
            allowFontScaling={false}
            tx="screenTitles.findSimilar"
            // Ends before the closed button does, or a part of a letter would show beside the icon.
            style={[
              textStyle,
              {
                flexShrink: 0,
                maxWidth: textWidthOpen,
                width: textWidthOpen - diameter + padding,
                paddingRight: padding + 2,
                textAlign: 'right',
              },
            ]}
          />
        </OpeningPill>
      ) : (
        <View style={$pill}>{lens}</View>
      )}
    </Touchable>
  )
}

type OpeningPillProps = { children: React.ReactNode; style: StyleProp<ViewStyle>; from: number; to: number }

/**
 * Two still spells and two moves. If long were 1000 and quick 250, the whole would take 2500 and
 * the inner keyframes would fall at 40%, 50% and 90%.
 */
const kHintTime = 2 * (timing.long + timing.quick)
const percent = (time: number) => `${(100 * time) / kHintTime}%` as const

/** Waits, opens, waits again and closes. */
function OpeningPill({ children, style, from, to }: OpeningPillProps) {
  const reducedMotion = useReducedMotion()
  const hint = {
    animationName: {
      from: { width: from },
      [percent(timing.long)]: { width: from },
      [percent(timing.long + timing.quick)]: { width: to },
      [percent(2 * timing.long + timing.quick)]: { width: to },
      to: { width: from },
    },
    animationDuration: kHintTime,
  }
  // The plain width holds when the keyframes are left out for reduced motion, and again after they
  // have run.
  return <Animated.View style={[style, { width: from }, !reducedMotion && hint]}>{children}</Animated.View>
}

/**
 * The reversed row puts the icon, the first child, at the right end; the text runs out to the
 * left, where the hidden overflow cuts it off until the pill widens.
 */
const $findSimilarButton = StyleSheet.create({
  pill: {
    flexDirection: 'row-reverse',
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: colors.systemBackgroundPrimary,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.08)',
  },
})
