/*
 * Shows an error as a bordered row of icon and text, with a general message when the caller gives
 * none.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { Text } from '../Text'

type Props = { title?: string; containerStyle?: StyleProp<ViewStyle> }

/**
 * The default is translated during the render, not at load. It replaces undefined only; an empty
 * string stays empty. The live region is off on the container, while the text inside is marked as
 * announced.
 */
export const ErrorAlertMessage = ({ title = translate('errorScreen.title'), containerStyle }: Props) => (
  <View
    accessibilityRole="alert"
    accessibilityLiveRegion="none"
    style={[$errorAlertMessage.container, containerStyle]}
  >
    <Image source={iconRegistry.error} />
    <Text announced type="bodySm" style={$errorAlertMessage.text} text={title} />
  </View>
)

/**
 * flexShrink lets a long message wrap beside the icon.
 */
const $errorAlertMessage = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    borderWidth: 1,
    borderColor: colors.iconError,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundError,
  },
  text: { flexShrink: 1, marginLeft: spacing.medium, color: colors.textError },
})
