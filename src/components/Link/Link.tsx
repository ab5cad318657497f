import {
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import type { TxKey } from '@/i18n'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { spacing } from '@/theme/layout'
import { Text, type TextProps } from '../Text'
import { Touchable } from '../Touchable'

export type LinkProps = Omit<TextProps, 'onPress' | 'style' | 'text' | 'tx' | 'ref'> & {
  /** Path of the app; opened before `onPress` runs. */
  to?: string
  onPress?: (event: GestureResponderEvent) => void
  title?: string
  titleTx?: TxKey
  iconImage?: ImageSourcePropType
  textStyles?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

export function Link({ to, onPress, title, titleTx, iconImage, textStyles, style, ...textProps }: LinkProps) {
  const { open } = useAppNavigation()
  return (
    <View style={[$link.container, style]}>
      <Touchable
        hitSlop="auto"
        style={$link.touchable}
        onPress={(event) => {
          if (to) open(to)
          onPress?.(event)
        }}
      >
        <View style={$link.title}>
          <Text type="bodySm" {...textProps} text={title} tx={titleTx} style={[$link.text, textStyles]} />
          {iconImage && <Image source={iconImage} resizeMode="center" style={$link.icon} />}
        </View>
      </Touchable>
    </View>
  )
}

export const $link = StyleSheet.create({
  container: { flexDirection: 'row' },
  touchable: { flexShrink: 1 },
  title: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  icon: { width: 15, height: 15, marginLeft: spacing.tiny },
})
