export type SocialService = {
  initialize(settings: { appId: string; appSecret: string; appDisplayName: string }): Promise<void>
  /** iOS only. */
  setAdvertiserTracking(allowed: boolean): Promise<void>
  /** Whether this device can share a link with the network's own dialog. */
  canShareLink(url: string): Promise<boolean>
  /** Resolves when the dialog has been closed. */
  shareLink(url: string): Promise<void>
}
