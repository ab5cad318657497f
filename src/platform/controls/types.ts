import type { AccessibilityRole, PressableProps, TouchableOpacityProps } from 'react-native'

export type Controls = {
  /** The role of a picture that can be pressed */
  imageButtonRole: AccessibilityRole
  /** Properties that let the space bar press a check box, a choice or a tab */
  pressBySpace: (press: () => void) => Partial<PressableProps>
  /** Properties for a `TouchableOpacity` that ignores presses for now, but keeps the focus of who uses keys */
  disabledState: (isDisabled?: boolean | null) => Pick<TouchableOpacityProps, 'disabled' | 'aria-disabled'>
  /** Properties that tell whether a button is the chosen one */
  selectedState: (isSelected?: boolean) => object
  /** Properties for what is read out after the name of a control */
  hint: (text?: string) => object
  /** Properties for a text that is read out in other words, where what is marked by its looks alone cannot be told */
  readAs: (words: string) => object
  /** Properties for words that are struck through */
  struckOut: object
  /** What has to follow a link that is the whole of a text */
  besideLink?: string
  /** Properties that name a `Modal` after its title, or else its first words */
  namedByContent: object
}
