import type { ViewStyle } from 'react-native'

export type Focus = {
  /** Properties for a view around a text field and its buttons: pressing one of them leaves the focus in the field. */
  keepFieldFocus: object
  /** Properties for words that are a link: the Enter key presses them too. */
  pressOnEnter(onPress: () => void): object
  /** Styles for a control and its content, where the mark of the focus around the control would be cut off. */
  markInside: { control: ViewStyle; content: ViewStyle }
  /** From now on the focus of who shops by keys is not lost with a screen or a sheet, nor in a long list. */
  enableKeyboardUse(): void
}
