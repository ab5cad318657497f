import type { AccessibilityRole, PressableProps } from 'react-native'

export type Controls = {
  /** The role of a picture that can be pressed */
  imageButtonRole: AccessibilityRole
  /** Properties that let the space bar press a check box, a choice or a tab */
  pressBySpace: (press: () => void) => Partial<PressableProps>
}
