export { FloatingTitle } from './FloatingTitle'
export { FormTextInput, type FormTextInputProps, type FormTextInputRef } from './FormTextInput'
export { textInputStyles } from './styles'
export { type TextSchema, useTextInput } from './useTextInput'
