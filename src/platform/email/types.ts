export type EmailService = {
  /** An empty address makes the service forget whose device this is. */
  setUserWithEmail(address: string): Promise<void>
  registerDeviceToken(token: string): Promise<void>
}
