/*
 * Draws a search field with a clear button, an optional right button and "Cancel". Typing and
 * clearing both go through `edit`, while the keyboard and the right button share `submit`. The
 * text shown is the caller's `value` if there is one, else the bar's own state. Focus is tracked
 * for the bar as a whole, not just the field, as it decides whether "Cancel" is shown.
 */
import { type ComponentRef, useRef, useState } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { translate } from '@/i18n'
import { keepFieldFocus } from '@/platform/focus'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { useLayoutState } from '@/utils/hooks'
import { isAndroid } from '@/utils/platform'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { RightButton } from './RightButton'
import { $searchBar } from './styles'

type Field = ComponentRef<typeof TextInput> | null
type Bar = ComponentRef<typeof View> | null

export type SearchBarProps = {
  /** Shown in place of the bar's own text. */
  value?: string
  /**
   * Read on the first render only; later changes have no effect.
   */
  initialValue?: string
  placeholder?: string
  autoFocus?: boolean
  accessibilityLabel?: string
  /**
   * Spread over the field's own props, so an `onChangeText`, `onFocus` or `style` in here replaces
   * the bar's. Only the ref and `autoFocus` are set after it.
   */
  inputProps?: TextInputProps
  onChange?: (text: string) => void
  onSubmit?: (text: string) => void
  /**
   * Called for the text field alone, not when a button of the bar takes the focus.
   */
  onFocus?: (field: Field, bar: Bar) => void
  onBlur?: (field: Field, bar: Bar) => void
  onCancel?: () => void
  /** Also while the field has no focus */
  showCancel?: boolean
  cancelImage?: ImageSourcePropType
  cancelImageStyle?: StyleProp<ImageStyle>
  cancelTitleStyle?: StyleProp<TextStyle>
  /**
   * The button needs both this and `rightBtnIcon`. With neither `onRightBtnPress` nor `onSubmit`
   * it is only a picture.
   */
  showRightBtnIcon?: boolean
  rightBtnIcon?: ImageSourcePropType
  rightBtnIconStyle?: StyleProp<ImageStyle>
  rightBtnStyle?: StyleProp<ViewStyle>
  /** Without it the right button submits. */
  onRightBtnPress?: () => void
  rightBtnAccessibilityLabel?: string
  style?: StyleProp<ViewStyle>
}

/** Of a letter, on average, against its size */
const kLetterWidth = 0.5
const kPlaceholderSizes = { least: 11, usual: 16 }

/** Beside "Cancel" a long placeholder needs smaller letters to be read to its end. */
function placeholderSize(placeholder: string, width: number) {
  // With 200 points left after the padding, 30 letters give 200 / 15, rounded down to 13. Fifty
  // letters would give 8 and are held at 11; twenty would give 20 and are held at 16. An empty
  // placeholder or a width of 0 gives the usual size.
  const { least, usual } = kPlaceholderSizes
  if (!placeholder || !width) return usual
  const fitting = Math.floor((width - $searchBar.input.paddingLeft) / (placeholder.length * kLetterWidth))
  return Math.min(usual, Math.max(least, fitting))
}

export function SearchBar({
  value,
  initialValue = '',
  placeholder = '',
  autoFocus,
  accessibilityLabel = translate('a11y.search.input'),
  inputProps,
  onChange,
  onSubmit,
  onFocus,
  onBlur,
  onCancel,
  showCancel,
  cancelImage,
  cancelImageStyle,
  cancelTitleStyle,
  showRightBtnIcon,
  rightBtnIcon,
  rightBtnIconStyle,
  rightBtnStyle,
  onRightBtnPress,
  rightBtnAccessibilityLabel,
  style,
}: SearchBarProps) {
  const field = useRef<ComponentRef<typeof TextInput>>(null)
  const bar = useRef<ComponentRef<typeof View>>(null)
  const [ownText, setOwnText] = useState(initialValue)
  // An empty `value` still counts as given; only a missing one falls back to the bar's own text.
  const text = value ?? ownText
  const [focused, setFocused] = useState(false)
  // Kept beside the state because the timer in `leave` needs the focus as it is when it fires, not
  // as it was at the render.
  const hasFocus = useRef(false)
  // The width of the field's part alone, without "Cancel", which is what the placeholder has to
  // fit.
  const [{ width }, onLayout] = useLayoutState()

  const enter = () => {
    hasFocus.current = true
    setFocused(true)
  }
  // The keys may lead on to "Cancel", which must not vanish under them.
  const leave = () => {
    hasFocus.current = false
    // When focus moves within the bar, a blur is followed by a focus. Waiting lets `enter` set the
    // ref again first, so `focused` stays true; if nothing in the bar took the focus, it turns
    // false.
    setTimeout(() => setFocused(hasFocus.current))
  }

  // Also called with an empty text by the clear button. With a `value` given, the field changes
  // only once the caller passes a new one.
  const edit = (newText: string) => {
    setOwnText(newText)
    onChange?.(newText)
  }
  const submit = () => {
    onSubmit?.(text)
    // Needed because `submitBehavior` is "submit", which leaves the focus in the field.
    field.current?.blur()
  }
  // Does not go through `edit`, so `onChange` is not called; a caller that holds `value` has to
  // empty it in `onCancel`.
  const cancel = () => {
    setOwnText('')
    field.current?.blur()
    // Called here as well because the field may not have had the focus, and then its blur would
    // report nothing.
    leave()
    onCancel?.()
  }
  // `clearButtonMode` works only on iOS, so Android gets a button of its own, shown whenever there
  // is text, with or without focus.
  const hasClear = isAndroid && text !== ''
  return (
    <View {...keepFieldFocus} ref={bar} onFocus={enter} onBlur={leave} style={[$searchBar.container, style]}>
      <View onLayout={onLayout} style={$searchBar.field}>
        <Image source={iconRegistry.searchLight} resizeMode="contain" style={$searchBar.searchIcon} />
        <TextInput
          autoCorrect={false}
          autoCapitalize="none"
          clearButtonMode="while-editing"
          maxFontSizeMultiplier={1}
          multiline={false}
          placeholder={placeholder}
          placeholderTextColor={colors.textSecondary}
          returnKeyType="go"
          submitBehavior="submit"
          underlineColorAndroid="transparent"
          accessibilityLabel={accessibilityLabel}
          // A phone reads out what was typed in place of the name.
          accessibilityHint={text ? accessibilityLabel : undefined}
          style={[
            $searchBar.input,
            focused && $searchBar.inputFocused,
            hasClear && $searchBar.inputBesideClear,
            !text && { fontSize: placeholderSize(placeholder, width) },
          ]}
          value={text}
          onChangeText={edit}
          onSubmitEditing={submit}
          onFocus={() => onFocus?.(field.current, bar.current)}
          onBlur={() => onBlur?.(field.current, bar.current)}
          {...inputProps}
          ref={field}
          autoFocus={autoFocus}
        />
        {hasClear && (
          <Touchable
            accessibilityLabel={translate('a11y.shop.clearSearchItem', { title: text })}
            activeOpacity={0.5}
            hitSlop="auto"
            onPress={() => edit('')}
            style={$searchBar.clearButton}
          >
            <Image source={iconRegistry.clearIcon} resizeMode="contain" style={$searchBar.icon} />
          </Touchable>
        )}
        {showRightBtnIcon && rightBtnIcon && (
          <RightButton
            icon={rightBtnIcon}
            iconStyle={rightBtnIconStyle}
            style={rightBtnStyle}
            label={rightBtnAccessibilityLabel ?? translate('a11y.search.cta', { value: text })}
            onPress={onRightBtnPress ?? (onSubmit && submit)}
          />
        )}
      </View>
      {(showCancel || focused) && (
        <Touchable
          accessibilityLabel={translate('a11y.search.cancel')}
          hitSlop="auto"
          onPress={cancel}
          style={$searchBar.cancelButton}
        >
          {cancelImage ? (
            <Image source={cancelImage} style={cancelImageStyle} />
          ) : (
            <Text type="bodySm" center tx="common.cancel" style={cancelTitleStyle} />
          )}
        </Touchable>
      )}
    </View>
  )
}
