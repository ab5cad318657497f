/** True when `value` is one of the texts of a text-valued enumeration. */
export const isValueOf = <T extends string>(enumeration: Record<string, T>, value: unknown): value is T =>
  Object.values(enumeration).includes(value as T)

export enum AuthType {
  Guest = 0,
  Registered = 1,
}

export enum SocialValidationState {
  PREVALIDATION = 0,
  INVALIDHANDLE = 1,
  HANDLENOTFOLLOWED = 2,
  VALIDATED = 3,
}

export enum LandingPageCardShape {
  Round = 0,
  Square = 1,
}

/** Where the shade over a picture begins, as the CMS writes it. */
export enum GradientDirection {
  TOP = 'top',
  LEFT = 'left',
  BOTTOM = 'bottom',
  RIGHT = 'right',
  FULL = 'full',
  NONE = 'none',
}

// Brand-ambassador service

export enum WithdrawalMethods {
  PayPal = 'PayPal',
}

export enum CommissionPaymentStatus {
  pending = 'pending',
  paid = 'paid',
  payable = 'payable',
}

export enum InfluencerSocialNames {
  Facebook = 'facebook',
  Instagram = 'instagram',
  Pinterest = 'pinterest',
  Snapchat = 'snapchat',
  TikTok = 'tiktok',
  Twitter = 'twitter',
  YouTube = 'youtube',
}

// Fit-advice service

export enum PredictionType {
  size = 'size',
  sud = 'sud',
  sud_with_size = 'sud_with_size',
  size_not_available = 'size_not_available',
}

// Favorites service

export enum FavoriteCommand {
  GET = 'get',
  ADD = 'add',
  REMOVE = 'remove',
}

export enum FavoriteType {
  PRODUCT = 'product',
  BRAND = 'brand',
  SAVE_FOR_LATER = 'saveForLater',
}

export enum FavoriteSourceLocation {
  PDP = 'pdp',
  PIP = 'plp',
  Storefront = 'storefront',
  BrandDirectory = 'brandDirectory',
  DiscoverFeed = 'discoverFeed',
  Cart = 'cart',
}

/** Values of the brand-type refinement: the digits travel as texts. */
export enum PIPBrandType {
  KVO = '0',
  LUXE = '1',
}
