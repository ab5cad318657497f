import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAppSize } from '@/platform/appSize'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { Text } from '../Text'
import { TooltipChannel, TooltipContext, type TooltipMessage, TooltipPosition } from './TooltipContext'

export const kTooltipArrowHeight = 7
/** The tabs without the phone's own bar, and a bar of buttons on them */
const kTabsHeight = 50
const kButtonsHeight = 82
/** Where the message stands at least, however low the tabs are */
const kLowest = 80
const kTopBarHeight = 52
/** From the middle of the cart screen's tab bar to the middle of one of its tabs. */
const kTabBarShift = 72

/** Draws the message that is on show, when it belongs to this channel. */
export function Tooltip({ channel }: { channel: TooltipChannel }) {
  const { tooltipMessage } = use(TooltipContext)
  const insets = useSafeAreaInsets()
  const { width } = useAppSize()
  if (tooltipMessage?.channel !== channel) return null

  const { position, text, isAboveButtons } = tooltipMessage
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      style={[$tooltip.container, channel === TooltipChannel.BagUpdate && place(tooltipMessage, insets)]}
    >
      <Text type="bodySmMedium" center text={text} style={$tooltip.text} />
      {/* Above buttons it would point at one of them. */}
      {!isAboveButtons && <View style={[$tooltip.arrow, arrow(channel, position, width)]} />}
    </Animated.View>
  )
}

function place({ position, isAboveButtons }: TooltipMessage, { top, bottom }: EdgeInsets) {
  if (position === TooltipPosition.bottomTab) {
    const bars = kTabsHeight + bottom + (isAboveButtons ? kButtonsHeight : 0)
    return { bottom: kTooltipArrowHeight + Math.max(bars, kLowest) }
  }
  return { top: position === TooltipPosition.topRight ? kTopBarHeight + top : top }
}

function arrow(channel: TooltipChannel, position: TooltipPosition, width: number) {
  if (position === TooltipPosition.tabBarLeft) return [$tooltip.up, { left: width / 2 - kTabBarShift }]
  if (channel === TooltipChannel.SaveForLaterUpdate || position === TooltipPosition.tabBarRight) {
    return [$tooltip.up, { left: width / 2 + kTabBarShift }]
  }
  if (position === TooltipPosition.bottomTab) return [$tooltip.down, { right: width / 3.5 }]
  return [$tooltip.up, { right: 21 }]
}

export const $tooltip = StyleSheet.create({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    minHeight: 40,
    zIndex: 1000,
    justifyContent: 'center',
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.extraSmall,
    backgroundColor: colors.badgeBackgroundPrimary,
    pointerEvents: 'none',
  },
  text: { color: colors.systemBackgroundPrimary },
  arrow: {
    position: 'absolute',
    width: 0,
    height: 0,
    borderLeftWidth: 7,
    borderRightWidth: 7,
    borderLeftColor: colors.transparent,
    borderRightColor: colors.transparent,
  },
  up: {
    top: -kTooltipArrowHeight,
    borderBottomWidth: kTooltipArrowHeight,
    borderBottomColor: colors.badgeBackgroundPrimary,
  },
  down: {
    bottom: -kTooltipArrowHeight,
    borderTopWidth: kTooltipArrowHeight,
    borderTopColor: colors.badgeBackgroundPrimary,
  },
})
