/*
 * Draws a pressable banner with a title, an optional subtitle beneath it and an arrow at the far
 * end.
 */
import type { ReactNode } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { TextType } from '@/theme/typography'
import { Text } from '../Text'
import { Touchable } from '../Touchable'

/**
 * Only the title's type can be chosen; the subtitle is a `caption` throughout. Without `onPress` a
 * press does nothing, and `style` wins over the banner's own container styles.
 */
type Props = {
  title: ReactNode
  subtitle?: ReactNode
  titleType?: TextType
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** Leads to a fuller list or page. */
export const ArrowBannerCTA = ({ title, subtitle, titleType = 'bodyMedium', onPress, style }: Props) => (
  <Touchable style={[$arrowBanner.container, style]} onPress={() => onPress?.()}>
    <View style={$arrowBanner.texts}>
      <Text type={titleType}>{title}</Text>
      {subtitle && <Text type="caption">{subtitle}</Text>}
    </View>
    <Image source={iconRegistry.arrowRight} />
  </Touchable>
)

/**
 * Views do not shrink by default in React Native, so `flexShrink` on `texts` is what makes a long
 * title wrap instead of pushing the arrow out.
 */
const $arrowBanner = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.medium,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  texts: { flexShrink: 1 },
})
