import { type ComponentRef, type Ref, type RefObject, useState } from 'react'
import {
  type GestureResponderEvent,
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
import { type TxKey, translate } from '@/i18n'
import { keepFieldFocus } from '@/platform/focus'
import { scaleText } from '@/platform/textSize'
import { typography } from '@/theme/typography'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { FloatingTitle } from './FloatingTitle'
import { formatField } from './formatField'
import { textInputStyles } from './styles'
import { useFieldHeight } from './useFieldHeight'
import { type KeyboardConfig, useKeyboardConfig } from './useKeyboardConfig'

export type FormTextInputRef = ComponentRef<typeof TextInput>

type Styles = {
  containerStyles?: StyleProp<ViewStyle>
  textInputContainerStyles?: StyleProp<ViewStyle>
  textInputStyles?: StyleProp<TextStyle>
  activeInputStyles?: StyleProp<TextStyle>
  textInputErrorStyles?: StyleProp<TextStyle>
  titleStyles?: StyleProp<TextStyle>
  titleErrorStyles?: StyleProp<TextStyle>
  imageStyles?: StyleProp<ImageStyle>
  imageWrapperStyle?: StyleProp<ViewStyle>
  errorMessageStyle?: StyleProp<TextStyle>
  errorContainer?: StyleProp<ViewStyle>
}

export type FormTextInputProps = Omit<TextInputProps, 'onFocus' | 'onBlur' | 'style'> &
  Styles & {
    ref?: Ref<FormTextInputRef>
    title?: string
    titleTx?: TxKey
    required?: boolean
    /** Of several, the first is shown. */
    errorsMessage?: string | readonly string[]
    /** Errors show only once the field has been visited, unless `disabledValidateOnTouch` is set. */
    touched?: boolean
    disabledValidateOnTouch?: boolean
    /** Key in the caller's form; "postalCode" and "phone" are also formatted while typing. */
    formFieldName?: string
    onChangeField?: (fieldName: string, text: string) => void
    /** Takes the focus when return is pressed. */
    nextInputFocus?: RefObject<{ focus(): void } | null>
    keyboardConfig?: KeyboardConfig
    autoCompleteType?: TextInputProps['autoComplete']
    /** The only placeholder: `placeholder` itself is not shown. */
    notAnimatedPlaceholder?: string
    notAnimatedPlaceholderTextColor?: string
    iconUrl?: ImageSourcePropType
    iconPress?: (event: GestureResponderEvent) => void
    iconPressDisable?: boolean
    iconAccessibilityLabel?: string
    onFocus?: () => void
    onBlur?: () => void
  }

export function FormTextInput({
  ref,
  title,
  titleTx,
  required,
  editable = true,
  value,
  defaultValue,
  errorsMessage,
  touched,
  disabledValidateOnTouch,
  formFieldName,
  onChangeField,
  keyboardType = 'default',
  nextInputFocus,
  onSubmitEditing,
  keyboardConfig,
  autoCompleteType,
  notAnimatedPlaceholder,
  notAnimatedPlaceholderTextColor,
  iconUrl,
  iconPress,
  iconPressDisable,
  iconAccessibilityLabel,
  onFocus,
  onBlur,
  containerStyles,
  textInputContainerStyles,
  textInputStyles: ownStyles,
  activeInputStyles,
  textInputErrorStyles,
  titleStyles,
  titleErrorStyles,
  imageStyles,
  imageWrapperStyle,
  errorMessageStyle,
  errorContainer,
  ...inputProps
}: FormTextInputProps) {
  const [focused, setFocused] = useState(false)
  const height = useFieldHeight()
  useKeyboardConfig(keyboardConfig)

  const label = title ?? (titleTx && translate(titleTx))
  const message = typeof errorsMessage === 'string' ? errorsMessage : errorsMessage?.[0]
  const hasError = Boolean(message && (disabledValidateOnTouch || touched))
  const shownText = value ?? defaultValue

  const handleChange = (text: string) => {
    if (formFieldName) onChangeField?.(formFieldName, formatField(formFieldName, text))
  }
  const $input = [
    typography.body,
    textInputStyles.input,
    { height },
    focused && [textInputStyles.focused, activeInputStyles],
    !editable && textInputStyles.inactive,
    ownStyles,
    hasError && [textInputStyles.errorBorder, textInputErrorStyles],
  ]
  return (
    <View style={[textInputStyles.container, containerStyles]}>
      <View {...keepFieldFocus} style={textInputContainerStyles}>
        <TextInput
          accessibilityLabel={label}
          // A phone reads out what was typed in place of the name.
          accessibilityHint={shownText ? (inputProps.accessibilityLabel ?? label) : undefined}
          style={scaleText($input, inputProps)}
          multiline={false}
          keyboardType={keyboardType}
          onChangeText={handleChange}
          editable={editable}
          {...inputProps}
          ref={ref}
          value={shownText}
          placeholder={notAnimatedPlaceholder}
          placeholderTextColor={notAnimatedPlaceholderTextColor}
          autoComplete={autoCompleteType}
          submitBehavior={nextInputFocus ? 'submit' : 'blurAndSubmit'}
          onSubmitEditing={onSubmitEditing ?? (() => nextInputFocus?.current?.focus())}
          onFocus={() => {
            setFocused(true)
            onFocus?.()
          }}
          onBlur={() => {
            setFocused(false)
            onBlur?.()
          }}
        />
        {label ? (
          <FloatingTitle
            aria-hidden
            text={required ? `${label}*` : label}
            floating={shownText !== undefined && (focused || shownText !== '')}
            style={[titleStyles, hasError && [textInputStyles.errorText, titleErrorStyles]]}
          />
        ) : null}
        {iconUrl && (
          <Touchable
            accessibilityLabel={iconAccessibilityLabel}
            activeOpacity={0.5}
            hitSlop="auto"
            disabled={iconPressDisable}
            onPress={iconPress}
            style={[textInputStyles.iconButton, imageWrapperStyle]}
          >
            <Image source={iconUrl} style={imageStyles} />
          </Touchable>
        )}
      </View>
      {hasError && (
        <View style={[textInputStyles.errorRow, errorContainer]}>
          <Text
            announced
            type="captionSm"
            text={message}
            style={[textInputStyles.errorText, errorMessageStyle]}
          />
        </View>
      )}
    </View>
  )
}
