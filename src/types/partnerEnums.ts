/** The value sets of the partner service, under the names it gives them. */

export enum ActivityId {
  ACCOUNT_CREATE = 'created_an_account',
  ANNIVERSARY = 'anniversary_bonus',
  BIRTHDAY = 'birthday_bonus',
  MOBILE_LOGIN = 'mobile_app_login',
  PURCHASE = 'made_a_purchase',
  PUSH = 'push_subscription',
  SMS = 'sms_subscription',
  SOCIAL_FACEBOOK = 'share_on_facebook',
  SOCIAL_INSTA = 'follow_on_instagram',
  STYLE_QUIZ = 'complete_style_quiz',
  SURVEY = 'complete_survey',
  REDEEMED_POINTS = 'redeemed_points_rollback',
  AMBASSADOR = 'brand_ambassador_award',
}

export enum CommunicationPreferencesSource {
  DEALS = 'app-deals',
  NOTIFICATIONS = 'app-notifications',
}

/**
 * Decides how the `value` beside it in `LoyaltyPotentialItem.bonus` is read: a 2 means one thing
 * under Fixed and another under Multiplier.
 */
export enum ProductPotentialBonusType {
  Fixed = 'fixed',
  Multiplier = 'multiplier',
}

/**
 * The texts don't follow the member names: SELECT travels as 'zrl_gold'.
 * `LoyaltyStaticConfig.loyaltyTiers` is a Record over this enum, so a new member obliges that map
 * to hold a key for it, if only with undefined. A tier's rank comes from `LoyaltyTierInfo.order`,
 * not from the sequence here.
 */
export enum LoyaltyTier {
  MEMBER = 'zrl_silver',
  SELECT = 'zrl_gold',
  ELITE = 'zrl_platinum',
  SECRET = 'zrl_super_platinum',
}

export enum SocialNetwork {
  INSTA = 'instagram',
  TWITTER = 'twitter',
}

export enum PushChannel {
  DEALS = 'deals',
  ORDERS = 'orders',
  REWARDS = 'rewards',
}

export enum PushPlatform {
  ANDROID = 'android',
  IOS = 'ios',
}

export enum QuizGenderPaths {
  MENSWEAR = 'menswear',
  WOMENSWEAR = 'womenswear',
}

export enum QuizQuestionDisplay {
  GALLERY_LG = 'gallery_lg',
  GALLERY_MD = 'gallery_md',
  GALLERY_SM = 'gallery_sm',
  PILLS_SM = 'pills_sm',
  PILLS_MD = 'pills_md',
  PALETTE = 'palette',
}

/**
 * `QuizContent.endScreens` is keyed by plain strings rather than by this enum, so looking up one
 * of these codes there can give undefined.
 */
export enum QuizEndScreenCode {
  SHOPPING_PREFERENCES = 'SHOPPING_PREFERENCES',
  DISCOVER = 'DISCOVER',
  GUEST = 'GUEST',
  HOME = 'HOME',
  REWARDS = 'REWARDS',
}

/** Field names of the search index, whose letter case is its own. */
export enum SearchFacet {
  activePromo = 'ActivePromo',
  brand = 'Brand',
  brandType = 'BrandType',
  /**
   * The slash is part of a single field name.
   */
  category = 'Category/Handle',
  color = 'color',
  condition = 'ProductCondition',
  createDate = 'CreateDate',
  discount = 'Discount',
  material = 'Fzy_Material',
  oneDayPageViewVelocity = 'OneDayPageViewVelocity',
  price = 'Price',
  topSeller = 'TopSeller',
  siteDisplay = 'SiteDisplay',
  style = 'Fzy_Style',
}
