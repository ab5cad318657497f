import type { Agreed } from '@/types'

/** What a link or an event is about. */
export type LinkContent = {
  canonicalIdentifier: string
  canonicalUrl?: string
  title?: string
  contentDescription?: string
  contentImageUrl?: string
  contentMetadata?: {
    price?: number
    quantity?: number
    productName?: string
    productBrand?: string
    productVariant?: string
    currency?: string
  }
}

/** The service's own names for what shops report. */
export type LinkEventName =
  | 'AddToCart'
  | 'AddToWishlist'
  | 'CompleteRegistration'
  | 'Login'
  | 'Purchase'
  | 'Search'
  | 'Share'
  | 'ViewCart'
  | 'ViewItem'

export type LinkEventData = {
  transactionID?: string
  revenue?: number
  currency?: string
  tax?: number
  coupon?: string
  customData?: Record<string, string | number>
}

/** What a link says, such as `$deeplink_path`. It comes from outside. */
export type LinkParameters = Record<string, unknown>

export type LinkService = {
  /**
   * Whether the service may recognize the device and its shopper, which it remembers for later starts. Links open either
   * way, but while it may not, it makes none.
   */
  setAttribution(allowed: boolean): Promise<void>
  setIdentity(customerNumber: Agreed<string>): Promise<void>
  logout(): Promise<void>
  logEvent(name: Agreed<LinkEventName>, content?: LinkContent, data?: LinkEventData): Promise<void>
  /** Makes a short address that opens the content in the app, or the fallback where there is no app. */
  createLink(
    content: LinkContent,
    properties: { feature: string; channel: string },
    controlParameters: { $fallback_url: string },
  ): Promise<string>
  /** The parameters of the link that the app was opened by; without one, a record that names none. */
  getOpening(): Promise<LinkParameters>
  /** The app has been left for good; what it hears next tells how it is opened again. */
  forgetOpening(): void
  /** Hears of each link that is opened afterwards, but not of those that failed. Gives back what ends it. */
  onLink(listener: (parameters: LinkParameters) => void): () => void
}
