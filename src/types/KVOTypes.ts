export * from './enums'
export * from './KvoError'
export {
  ActivityId as LoyaltyActivityId,
  CommunicationPreferencesSource as LoyaltyPreferencesSource,
  LoyaltyTier,
  ProductPotentialBonusType as LoyaltyProductPotentialBonusType,
  PushChannel,
  PushPlatform,
  QuizEndScreenCode,
  QuizGenderPaths,
  QuizQuestionDisplay,
  SearchFacet,
  SocialNetwork as LoyaltySocialNetwork,
} from './partnerEnums'
