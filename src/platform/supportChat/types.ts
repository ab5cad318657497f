export type SupportChat = {
  /** Shows the chat with customer support, over the app. Rejects when it cannot be shown. */
  present(): Promise<void>
}
