/*
 * Draws a sheet at the bottom edge over a dimmed backdrop, with a grabber, a header and the given
 * children. A press on the backdrop, the close button and a downward throw are its ways out, and
 * they all run through `useDismissal`, which moves the sheet, fades the backdrop and reports the
 * end. The sheet does not unmount itself when that is done.
 */
import type { ReactNode } from 'react'
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { Text } from '../Text'
import { $topBar } from '../TopBar'
import { Touchable } from '../Touchable'
import { useDismissal } from './useDismissal'

type Props = {
  title?: string
  /** Called once the sheet has gone; its owner then takes it away. */
  onClose?: () => void
  /**
   * A plain flag, not a hook. When false, only the button in the header goes; the backdrop and the
   * drag still close the sheet.
   */
  useCloseBtn?: boolean
  useSeparator?: boolean
  /**
   * Comes last in the sheet's style list, so a `height` given here replaces the 513.
   */
  containerStyles?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function BottomSheet({
  title,
  onClose,
  useCloseBtn: hasCloseButton = true,
  useSeparator: hasSeparator = true,
  containerStyles,
  children,
}: Props) {
  // Caps the sheet: where this height is 480, the sheet is 480 high and not 513.
  const { height } = useAppSize()
  // Without `onClose` the sheet still glides away and the backdrop still fades, but nobody is
  // told.
  const { drag, dismiss, $backdrop, $sheet } = useDismissal(() => onClose?.())
  // Backdrop and sheet are siblings, so a press on the sheet does not count as one on the
  // backdrop. The backdrop fills the space that the parent gives, and the sheet is placed against
  // that parent's bottom edge. In the header, the empty view at the end is as wide as the close
  // button and so keeps the title in the middle between the two.
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={translate('a11y.ui.closeModal')}
        style={$bottomSheet.touchArea}
        onPress={dismiss}
      >
        <Animated.View style={[$bottomSheet.backgroundContainer, $backdrop]} />
      </Pressable>
      <GestureDetector gesture={drag}>
        <Animated.View style={[$bottomSheet.container, { maxHeight: height }, $sheet, containerStyles]}>
          <View style={$topBar.grabberContainer}>
            <View style={$topBar.grabber} />
          </View>
          <View
            style={[$bottomSheet.headerContainer, hasSeparator && $bottomSheet.headerContainerBottomBorder]}
          >
            {hasCloseButton && (
              <Touchable
                activeOpacity={0.5}
                hitSlop="auto"
                accessibilityLabel={translate('a11y.ui.close')}
                onPress={dismiss}
              >
                <Image source={iconRegistry.close} resizeMode="contain" style={$bottomSheet.closeButton} />
              </Touchable>
            )}
            <Text type="subtitle" center accessibilityRole="header" style={$bottomSheet.title} text={title} />
            <View style={$bottomSheet.closeButton} />
          </View>
          {children}
        </Animated.View>
      </GestureDetector>
    </>
  )
}

/**
 * `container` is tied to the bottom edge, so a vertical shift of 0 is its resting place and a
 * positive one moves it off the screen.
 */
const $bottomSheet = StyleSheet.create({
  touchArea: { flex: 1 },
  backgroundContainer: { flex: 1, backgroundColor: colors.shadowPrimary },
  container: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 513,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.systemBackgroundPrimary,
    boxShadow: `0 0 8px ${colors.shadowBottomSheet}`,
  },
  headerContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 19,
    paddingVertical: spacing.medium,
  },
  headerContainerBottomBorder: { borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  closeButton: { width: 18, height: 18 },
  title: { flexShrink: 1 },
})
