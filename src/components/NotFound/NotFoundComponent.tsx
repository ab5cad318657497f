/*
 * Shows a translated title and message, with an optional button that leads to the root of the
 * navigation. It also turns on the navigation's header under the same title, unless the screen has
 * a bar of its own.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '@/i18n'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { Button, ButtonType } from '../Button'
import { Text } from '../Text'

type Props = {
  showBackButton?: boolean
  /** The screen draws a bar of its own, so the navigation's stays away. */
  hasOwnTopBar?: boolean
}

/** Stands where a screen has nothing to show for its address. */
export function NotFoundComponent({ showBackButton, hasOwnTopBar }: Props) {
  const navigation = useNavigation()
  const { popToRoot } = useAppNavigation()
  // A layout effect runs before painting; a plain one could let the screen appear first with its
  // former header.
  useLayoutEffect(() => {
    // This only leaves the options alone: a header that is already on is not hidden here.
    if (hasOwnTopBar) return
    navigation.setOptions({ headerShown: true, headerTitle: translate('notFound.title') })
  }, [navigation, hasOwnTopBar])
  // `popToRoot` is wrapped so that it does not receive the press event as an argument.
  return (
    <View style={$notFound.container}>
      <Text type="h1" accessibilityRole="header" tx="notFound.title" style={$notFound.title} />
      <Text type="bodySm" secondary center tx="notFound.message" style={$notFound.message} />
      {showBackButton && (
        <Button
          type={ButtonType.secondary}
          tx="a11y.ui.goBack"
          accessibilityTx="a11y.ui.goBack"
          onPress={() => popToRoot()}
          style={$notFound.button}
        />
      )}
    </View>
  )
}

/**
 * `paddingTop` overrides `padding` for that side, so the text starts 128 from the top.
 */
export const $notFound = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', padding: 42, paddingTop: 128 },
  title: { color: colors.textSecondary },
  message: { marginVertical: spacing.large, color: colors.textSecondary },
  button: { width: 200 },
})
