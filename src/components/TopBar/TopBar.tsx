import { Image, type ImageSourcePropType, type StyleProp, View, type ViewStyle } from 'react-native'
import { type TxKey, translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { isIOS } from '@/utils/platform'
import { Text, type TextProps } from '../Text'
import { Touchable } from '../Touchable'
import { $topBar } from './styles'

export type TopBarProps = {
  onPressLeftIcon?: () => void
  leftIcon?: ImageSourcePropType
  /** The right button needs both its picture and its action. */
  rightIcon?: ImageSourcePropType
  onPressRightIcon?: () => void
  leftIconAccessibilityLabel?: string
  rightIconAccessibilityLabel?: string
  titleTx?: TxKey
  title?: string
  titleTextProps?: TextProps
  /** Shown on iOS alone. */
  withGrabber?: boolean
  withSeparator?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

export function TopBar({
  onPressLeftIcon,
  leftIcon = iconRegistry.close18Px,
  rightIcon,
  onPressRightIcon,
  leftIconAccessibilityLabel,
  rightIconAccessibilityLabel,
  titleTx,
  title,
  titleTextProps,
  withGrabber,
  withSeparator,
  containerStyle,
}: TopBarProps) {
  const hasGrabber = withGrabber && isIOS
  const $slot = hasGrabber && $topBar.slotBelowGrabber
  const leftLabel = translate(leftIcon === iconRegistry.close18Px ? 'a11y.ui.close' : 'a11y.ui.goBack')
  return (
    <>
      {hasGrabber && <Grabber />}
      <View
        style={[
          $topBar.container,
          hasGrabber && $topBar.belowGrabber,
          withSeparator && $topBar.separator,
          containerStyle,
        ]}
      >
        <View style={[$topBar.side, $slot]}>
          {onPressLeftIcon && (
            <IconButton
              label={leftIconAccessibilityLabel ?? leftLabel}
              source={leftIcon}
              onPress={onPressLeftIcon}
            />
          )}
        </View>
        <View style={[$topBar.middle, $slot]}>
          {(titleTx || title) && (
            <Text
              type="subtitle"
              center
              numberOfLines={1}
              accessibilityRole="header"
              {...titleTextProps}
              tx={titleTx}
              text={title}
            />
          )}
        </View>
        <View style={[$topBar.side, $slot]}>
          {rightIcon && onPressRightIcon && (
            <IconButton label={rightIconAccessibilityLabel} source={rightIcon} onPress={onPressRightIcon} />
          )}
        </View>
      </View>
    </>
  )
}

/** The short bar that says: this can be pulled down. */
export const Grabber = () => (
  <View style={$topBar.grabberContainer}>
    <View style={$topBar.grabber} />
  </View>
)

type IconButtonProps = { label?: string; source: ImageSourcePropType; onPress: () => void }

const IconButton = ({ label, source, onPress }: IconButtonProps) => (
  <Touchable accessibilityLabel={label} activeOpacity={0.5} hitSlop="auto" onPress={() => onPress()}>
    <Image source={source} />
  </Touchable>
)
