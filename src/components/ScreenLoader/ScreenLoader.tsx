/*
 * Centres a spinner, with an optional text below it, in a block that lies over the screen without
 * taking part in its layout.
 */
import { StyleSheet, View } from 'react-native'
import type { TxKey } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme/layout'
import { Spinner, SpinnerColorType } from '../Spinner'
import { Text } from '../Text'

/** Lies over its whole screen while that is loading. */
export function ScreenLoader({ tx }: { tx?: TxKey }) {
  // The block is absolute and has no bottom edge set, so its height is worked out here: the app's
  // height less `spacing.massive`.
  const { height } = useAppSize()
  return (
    <View style={[$screenLoader.container, { height: height - spacing.massive }]}>
      <Spinner color={SpinnerColorType.dark} containerStyle={$screenLoader.spinner} />
      {tx && <Text tx={tx} center style={$screenLoader.text} />}
    </View>
  )
}

/**
 * For places that take a render function; it shows the spinner without a text.
 */
export const renderScreenLoader = () => <ScreenLoader />

const $screenLoader = StyleSheet.create({
  container: {
    position: 'absolute',
    top: 0,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  spinner: { height: spacing.massive },
  text: { marginTop: spacing.extraLarge },
})
