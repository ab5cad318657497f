import type { ImageRef } from './commerce'
import type { GradientDirection, LandingPageCardShape } from './enums'
import type { QuizGenderPaths, QuizQuestionDisplay } from './partnerEnums'

export type BrandCardItem = {
  id: string
  accessibilityLabel?: string
  brandLogo?: ImageRef
  brandImage?: ImageRef
  /** The brand is marked as new until then. */
  justInUntil?: Date
  title?: string
  /** What a press opens; absent when the card leads nowhere. */
  url?: string
  /** The large card among the others */
  isSpotlight?: true
}

export type PromoCardItem = {
  id: string
  accessibilityLabel?: string
  url: string
  image: ImageRef
  primaryText?: string
  subtext?: string
  title?: string
  header?: string
}

export type CollectionCardItem = {
  id: string
  accessibilityLabel?: string
  collectionId: string
  image?: ImageRef
  title: string
  url: string
}

export type CategoryCardItem = {
  id: string
  accessibilityLabel?: string
  cardImage: ImageRef
  title: string
  url: string
}

export type CategoryMenuChild = {
  id: string
  accessibilityLabel?: string
  title?: string
  handle: string
  children?: CategoryMenuChild[]
}

export type CategoryMenuEntry = {
  accessibilityLabel?: string
  title?: string
  /** The category that a press opens */
  url: string
  children?: CategoryMenuChild[]
  cardImage: Partial<ImageRef>
  headerImage: Partial<ImageRef>
  nostoSlotId?: string
}

/** Ready for a linear gradient: as many locations as colors. */
export type SwatchGradient = {
  colors: readonly [string, string, ...string[]]
  /** As many as there are colors */
  locations: number[]
  angle?: number
  useAngle: boolean
}

/** How a color of the catalog looks. */
export type SwatchColor = {
  title?: string
  /** The color's name in the catalog */
  value?: string
  hexCode?: string
  image?: ImageRef
  gradient?: SwatchGradient
}

/** By the color's name in the catalog */
export type SwatchColorMap = Record<string, SwatchColor>

export type AnnouncementBar = { accessibilityLabel?: string; link?: string; title?: string }

export type HomeScreenContent = {
  brandCarousel: BrandCardItem[]
  promoCarousel: PromoCardItem[]
  announcementBar: AnnouncementBar
}

export type TextAlignment = { textAlign: 'left' | 'center' | 'right' }

export type LandingCardItem = {
  id: string
  cardShape: LandingPageCardShape
  image?: ImageRef
  destination?: { appRoute?: string }
  title?: string
  subtitle?: string
}

type LandingCards = {
  cardShape: LandingPageCardShape
  data: LandingCardItem[]
  title?: string
  titleAlignment: TextAlignment
  cardTextAlignment: TextAlignment
}

/** A part of a landing page: the component that draws it, and what that is given. */
export type LandingBlock =
  | { componentId: 'LandingCarousel'; props: LandingCards }
  | { componentId: 'LandingGrid'; props: LandingCards }
  | { componentId: 'LandingNostoSlot'; props: { slotId?: string; title?: string; viewAllHref?: string } }
  | { componentId: 'LandingBanner'; props: { title?: string; link?: string } }
  | {
      componentId: 'LandingSpotlight'
      props: {
        accessibilityLabel?: string
        image?: ImageRef
        url?: string
        primaryText?: string
        brandLogo?: ImageRef
      }
    }
  | { componentId: 'LandingPromoCarousel'; props: { data: PromoCardItem[] } }
  | {
      componentId: 'LandingSweepstake'
      props: {
        primaryText?: string
        ctaText?: string
        secondaryText?: string
        ctaAccessibilityLabel?: string
      }
    }

export type LandingHeaderData = {
  backgroundImage?: ImageRef
  textColor?: string
  textPrimary?: string
  textSecondary?: string
  saleEndDate?: Date
}

export type LandingFooterData = { body?: string; cta?: { title: string; href: string } }

export type LandingPageContent = {
  title?: string
  landingId?: string
  textColor?: string
  header: LandingHeaderData
  footer: LandingFooterData
  /** The slots to ask recommendations for, by the `slotId` of their blocks. */
  nostoSlotMap: Record<string, string>
  blocks: LandingBlock[]
}

export type StorefrontHeader = {
  announcements: { text: string; appRoute?: string }[]
  brandId: string
  brandLogo: ImageRef
  description?: string
  gradientStyle: GradientDirection
  image: ImageRef
  storefrontId: string
}

export type VendorCollection = { id: string; tag: string; collectionId?: string; name?: string }

/** How a seller's products are shown. */
export type VendorSettings = {
  vendorId: string
  collections: VendorCollection[]
  /** Photos are wide and shown whole. */
  displayWideImage: boolean
  pickupInStore: boolean
}

export type DeliveryReturnsMessage = {
  /** The sellers that ship faster for a fee */
  expeditedVendors: Set<string>
  extendedReturnsThrough: string
  guaranteedDeliveryBy: string
  showExtendedReturns: boolean
  showGuaranteedDelivery: boolean
  useHolidayLanguage: boolean
}

export type PdpPromo = {
  accessibilityLabel?: string
  link: string
  textPrimary: string
  textSecondary: string
}

export type PdpContentData = { deliveryReturnsMessage: DeliveryReturnsMessage | null; promo: PdpPromo | null }

export type QuizOption = { imageUrl: string; label: string; value: string }

export type QuizQuestionContent = {
  multipleChoice: boolean
  selectionLimit: number | null
  title?: string
  subtitle?: string
  questionType: QuizQuestionDisplay
  options: QuizOption[]
  editingTitle?: string
  /** What the limit counts, such as "brands" */
  entityName: string
  /** Only asked on this path */
  exclusiveToPath?: QuizGenderPaths
  /** The prompt that the answers are stored under */
  stylePreference: string
}

export type QuizStepContent = {
  subtitle?: string
  title?: string
  optional: boolean
  questions: QuizQuestionContent[]
  editingTitle: string | null
}

export type QuizEndScreen = {
  code: string
  title: string
  subtitle?: string
  ctaText?: string
  titleIconUrl?: string
}

export type QuizContent = {
  steps?: QuizStepContent[]
  /** By their codes */
  endScreens: Partial<Record<string, QuizEndScreen>>
  /** All pictures of the options, to be loaded beforehand */
  imageUrls: string[]
}

export type HowItWorksBullet = { id: string; title: string; description: string }
/** `iconKey`: a name of the icon registry, or empty. */
export type ProgramAdvantageBullet = { id: string; title: string; description: string; iconKey: string }
export type CollabWithUsBullet = { id: string; title: string; description: string; splashImage?: ImageRef }

export type FaqItem = { id: string; title: string; bodyMarkdown: string }

export type InfluencerExplainerContent = {
  howItWorksBullets: HowItWorksBullet[]
  programAdvantageBullets: ProgramAdvantageBullet[]
  collabWithUsBullets: CollabWithUsBullet[]
  faq?: FaqItem[]
}

export type AppConfigContent = {
  minSupportedVersion?: string
  /** More origins that pages inside the app may load from */
  webviewWhitelist: string[]
}

type UrlConfigField =
  | 'facebookUrl'
  | 'influencerSupportEmail'
  | 'instagramUrl'
  | 'pinterestUrl'
  | 'privacyPolicyUrl'
  | 'refundPolicyUrl'
  | 'returnPolicyUrl'
  | 'shippingPolicyUrl'
  | 'supportEmail'
  | 'termsOfServiceUrl'
  | 'tiktokUrl'
  | 'webFaqUrl'

export type UrlConfigContent = { [field in UrlConfigField]?: string }

export type LivestreamSpotlightContent = {
  title?: string
  description?: string
  image: ImageRef
  datetime: string | null
  cta: string
}
