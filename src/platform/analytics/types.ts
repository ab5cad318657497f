export type CollectConsent = { consents: { collect: { val: 'y' | 'n' } } }

/** The calls return at once; the service sends what it is told by itself. */
export type AnalyticsService = {
  /** Until it has started, and in a build without its key, the service sends nothing. */
  initialize(): Promise<void>
  trackState(page: string, data: Record<string, string>): void
  trackAction(action: string, data?: Record<string, string>): void
  updateConsent(consent: CollectConsent): void
  /** The id by which the service knows this visitor; nothing in a build without its key. */
  getVisitorId(): Promise<string | undefined>
}
