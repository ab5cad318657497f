/*
 * Wraps the form's text field with an icon that switches between masked and readable text. The
 * state lives here: a press flips it and leaving the field resets it, each before the caller's own
 * handler runs.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { isAndroid } from '@/utils/platform'
import { FormTextInput, type FormTextInputProps } from '../TextInput'

/** Masks the password, again each time the field is left. */
export function PasswordInput({ iconPress, imageWrapperStyle, onBlur, ...rest }: FormTextInputProps) {
  const [shown, setShown] = useState(false)
  // `rest` follows the defaults, so a caller can replace those, `secureTextEntry` included. The
  // two handlers and the wrapper style come after it and stay in force.
  return (
    <FormTextInput
      autoCompleteType="current-password"
      autoCapitalize="none"
      keyboardType={isAndroid && shown ? 'visible-password' : 'default'}
      iconUrl={shown ? iconRegistry.visibilityOn : iconRegistry.visibilityOff}
      iconAccessibilityLabel={translate(shown ? 'a11y.ui.hidePassword' : 'a11y.ui.showPassword')}
      secureTextEntry={!shown}
      {...rest}
      imageWrapperStyle={[$passwordInput.iconButton, imageWrapperStyle]}
      iconPress={(event) => {
        setShown(!shown)
        iconPress?.(event)
      }}
      onBlur={() => {
        setShown(false)
        onBlur?.()
      }}
    />
  )
}

export const $passwordInput = StyleSheet.create({
  iconButton: { width: 30 },
})
