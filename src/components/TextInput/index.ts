export { FormTextInput, type FormTextInputProps, type FormTextInputRef } from './FormTextInput'
export { type TextSchema, useTextInput } from './useTextInput'
