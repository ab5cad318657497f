import type { ReactNode } from 'react'
import type { AccessibilityRole } from 'react-native'

export type SheetLayerProps = {
  visible: boolean
  /** The shopper wants to close: by the back button or Escape, or by a press beside the sheet. */
  onRequestClose?: () => void
  backdropLabel?: string
  backdropRole?: AccessibilityRole
  children?: ReactNode
}
