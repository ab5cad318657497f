export type AlertButton = {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

export type AlertOptions = {
  /** The shopper may close the alert without choosing a button. */
  cancelable?: boolean
  onDismiss?: () => void
}

/** Asks or tells the shopper something that cannot be overlooked. Without buttons it shows "OK". */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void
