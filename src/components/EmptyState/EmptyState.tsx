import type { ReactNode } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { Text, type TextProps } from '../Text'

type Props = Omit<TextProps, 'style' | 'children'> & {
  picture: ImageSourcePropType
  /** The button that leads on */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Takes the place of a list that has no entries. What is not its own goes to its text. */
export const EmptyState = ({ picture, children, style, ...text }: Props) => (
  <View style={[$emptyState.container, style]}>
    <Image source={picture} resizeMode="contain" style={$emptyState.picture} />
    <Text announced center {...text} />
    {children}
  </View>
)

const $emptyState = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.large,
    paddingHorizontal: spacing.medium,
    // Seen as the middle, the group has to stand a little above it.
    paddingBottom: 56,
  },
  picture: { width: 48, height: 48, tintColor: colors.iconActive },
})
