import type { AccessibilityRole, PressableProps } from 'react-native'

export type Controls = {
  /** The role of a picture that can be pressed */
  imageButtonRole: AccessibilityRole
  /** Properties that let the space bar press a check box, a choice or a tab */
  pressBySpace: (press: () => void) => Partial<PressableProps>
  /** Properties that tell whether a button is the chosen one */
  selectedState: (isSelected?: boolean) => object
  /** Properties for what is read out after the name of a control */
  hint: (text?: string) => object
  /** Properties that name a `Modal` after its title, or else its first words */
  namedByContent: object
}
