/*
 * Draws a button with a label, an optional icon and accessories, and guards work that is still
 * running. A press calls `onPress`; if that returns something, `pending` is set until it settles.
 * Meanwhile further presses are dropped and, with `enableLoading`, a spinner replaces the label.
 * `$bar`, `$label` and `$icon` build the style lists from the pressed and disabled states.
 */
import { type ComponentType, type ReactNode, useState } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { type TxKey, type TxOptions, translate } from '@/i18n'
import { playHaptic } from '@/platform/haptics'
import { Spinner } from '../Spinner'
import { Text } from '../Text'
import { HitArea, type Reach } from '../Touchable/HitArea'
import { $button, ButtonType, barColors, buttonTypeSpinnerColor, labelColors } from './styles'

/**
 * Is handed the button's style for its side, and whether the button is pressed at the moment.
 */
type Accessory = ComponentType<{ style: StyleProp<ViewStyle>; pressableState: boolean }>

export type ButtonProps = Omit<PressableProps, 'children' | 'hitSlop' | 'onPress' | 'style'> & {
  type?: ButtonType
  /**
   * Does not reach the `Pressable`; it is drawn as a `HitArea` inside the button, and left out
   * while the button is disabled.
   */
  hitSlop?: Reach
  tx?: TxKey
  text?: string
  children?: ReactNode
  /** For `tx` and `accessibilityTx` alike. */
  txOptions?: TxOptions
  accessibilityTx?: TxKey
  /** When it gives a promise, further presses wait for its end. Whoever wants to tell of a failure does so in here. */
  onPress?: () => unknown
  disabledType?: ButtonType
  /** Shows the spinner until the promise of `onPress` has settled. */
  enableLoading?: boolean
  /**
   * Set by the owner: shows the spinner and blocks presses, with or without `enableLoading` and a
   * promise.
   */
  loading?: boolean
  /** Lets the shopper feel when the promise of `onPress` fails. */
  useHaptics?: boolean
  style?: StyleProp<ViewStyle>
  pressedStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  pressedTextStyle?: StyleProp<TextStyle>
  customIcon?: ImageSourcePropType
  iconStyle?: StyleProp<ImageStyle>
  /** The custom icon keeps its own colors. */
  iconTintDisabled?: boolean
  LeftAccessory?: Accessory
  RightAccessory?: Accessory
}

export function Button({
  type = ButtonType.primary,
  hitSlop,
  tx,
  text,
  children,
  txOptions,
  accessibilityTx,
  accessibilityLabel,
  onPress,
  disabled,
  disabledType = ButtonType.inactive,
  enableLoading,
  loading,
  useHaptics,
  style,
  pressedStyle,
  textStyle,
  pressedTextStyle,
  customIcon,
  iconStyle,
  iconTintDisabled,
  LeftAccessory,
  RightAccessory,
  ...rest
}: ButtonProps) {
  const [pending, setPending] = useState(false)
  // Without `enableLoading`, pending work still blocks presses, but the label stays.
  const spinning = loading || (enableLoading && pending)

  // A falsy result counts as finished, so a plain handler never makes the button pending. `catch`
  // stands before `then`, so `pending` is cleared after a failure as well and the error goes no
  // further.
  const press = () => {
    if (pending || loading) return
    const work = onPress?.()
    if (!work) return
    setPending(true)
    Promise.resolve(work)
      .catch(() => useHaptics && playHaptic('notificationError'))
      .then(() => setPending(false))
  }

  // The spinner stands in for the label, but says nothing to a screen reader.
  const hiddenLabel = spinning ? (tx && translate(tx, txOptions)) || text : undefined
  // The translated label comes first, then the given one, then the label hidden by the spinner.
  // With none of them it is undefined, and the visible text names the button.
  const label = accessibilityTx ? translate(accessibilityTx, txOptions) : (accessibilityLabel ?? hiddenLabel)

  // Later entries win. When pressed, the type's colors are laid over `style` again, so a
  // background set in `style` has to be repeated in `pressedStyle` to last through the press. The
  // disabled colors come last and beat both.
  const $bar = (pressed: boolean) => [
    $button.wrapper,
    barColors[type],
    style,
    pressed && [barColors[type], pressedStyle],
    disabled && barColors[disabledType],
  ]
  // Unlike in the bar, the type's colors are not repeated here, so `textStyle` holds during a
  // press.
  const $label = (pressed: boolean) => [
    $button.text,
    labelColors[type],
    textStyle,
    pressed && [$button.pressedLabel, pressedTextStyle],
    disabled && labelColors[disabledType],
  ]
  // The tint follows the label's color and stands after `iconStyle`, so it replaces a `tintColor`
  // given there.
  const $icon = (pressed: boolean) => [
    iconStyle,
    !iconTintDisabled && { tintColor: labelColors[type].color },
    pressed && $button.pressedIcon,
    disabled && { tintColor: labelColors[disabledType].color },
  ]

  // `rest` is spread in the middle on purpose of order: callers can replace the role and the busy
  // state before it, but not the label, `disabled`, `onPress` or `style` after it.
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={!!spinning}
      {...rest}
      accessibilityLabel={label}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => $bar(pressed)}
    >
      {({ pressed }) => (
        <>
          {hitSlop && !disabled && <HitArea reach={hitSlop} />}
          <View style={$button.flexContainer}>
            {LeftAccessory && <LeftAccessory style={$button.leftAccessory} pressableState={pressed} />}
            {customIcon && <Image source={customIcon} style={$icon(pressed)} />}
            {spinning ? (
              <Spinner color={buttonTypeSpinnerColor[type]} containerStyle={$button.spinnerContainer} />
            ) : (
              (tx || text || children) && (
                <Text center tx={tx} text={text} txOptions={txOptions} style={$label(pressed)}>
                  {children}
                </Text>
              )
            )}
            {RightAccessory && <RightAccessory style={$button.rightAccessory} pressableState={pressed} />}
          </View>
        </>
      )}
    </Pressable>
  )
}
