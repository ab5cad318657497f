export type SocialService = {
  initialize(settings: { appId: string; appSecret: string; appDisplayName: string }): Promise<void>
  /** Until it is allowed, the service is told nothing of the shopper. */
  setAdvertiserTracking(allowed: boolean): Promise<void>
  /** Whether this device can share a link with the network's own dialog. */
  canShareLink(url: string): Promise<boolean>
  /** Resolves when the dialog has been closed. */
  shareLink(url: string): Promise<void>
}
