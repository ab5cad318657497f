import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { FadeInUp } from 'react-native-reanimated'
import { ImageCTA } from '@/components/ImageCTA'
import { Text } from '@/components/Text'
import { type TooltipArrowSide, TooltipWithGradient } from '@/components/TooltipWithGradient'
import { type TxKey, translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing, timing } from '@/theme/layout'
import { useLayoutState } from '@/utils/hooks'

export type ShoppingAssistantHintProps = {
  textTx: TxKey
  showIcon?: boolean
  onClose?: () => void
  /** Places the bubble. */
  contentContainerStyle?: StyleProp<ViewStyle>
  /** Where the caret stands */
  side: TooltipArrowSide
  xPositionLeft?: number
  xPositionRight?: number
}

// Down and a little to the right
const kGradient = {
  colors: [colors.discoveryHintDark, colors.discoveryHintLight],
  locations: [0.01, 1],
  start: { x: 0.12, y: 0.27 },
  end: { x: 0.38, y: 1.23 },
} as const

/** Tells of something that the shopping assistant can do. */
export function ShoppingAssistantHint({
  textTx,
  showIcon,
  onClose,
  contentContainerStyle,
  ...caret
}: ShoppingAssistantHintProps) {
  const [{ height }, onLayout] = useLayoutState()
  return (
    <Animated.View entering={FadeInUp.duration(timing.quick)} style={contentContainerStyle}>
      <TooltipWithGradient {...caret} contentHeight={height} gradientProps={kGradient}>
        <View onLayout={onLayout} style={$hint.content}>
          {showIcon && <Image source={iconRegistry.starsViolet} style={$hint.icon} />}
          <Text type="bodyMedium" tx={textTx} style={$hint.text} />
          {onClose && (
            <ImageCTA
              accessibilityLabel={translate('a11y.ui.close')}
              source={iconRegistry.closeWhite}
              style={$hint.close}
              onPress={() => onClose()}
            />
          )}
        </View>
      </TooltipWithGradient>
    </Animated.View>
  )
}

const $hint = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', padding: spacing.medium },
  icon: { width: 24, height: 24, marginRight: spacing.medium, tintColor: colors.systemBackgroundPrimary },
  text: { flex: 1, color: colors.systemBackgroundPrimary },
  close: { width: 24, height: 24 },
})
