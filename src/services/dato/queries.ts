/*
 * Ties each CMS query that takes no variables to the normalizer for its answer and offers the pair
 * as a hook. useDatoQueryResult gets a name, the document and the normalizer; the tests show that
 * name as the prefix of error messages. The normalizers are module-level functions, so the same
 * function is passed on every drawing. Queries that depend on the window's width are in
 * sizedQueries.
 */
import { categoryMenu } from './normalizers/categoryMenu'
import { colorSwatches } from './normalizers/colorSwatches'
import { influencerExplainer } from './normalizers/influencer'
import { pdpContent } from './normalizers/pdpContent'
import { quizPage } from './normalizers/quiz'
import { dealsScreen } from './normalizers/screens'
import { appConfig, assistantPrompts, livestreamSpotlight, rewardsFaq, urlConfig } from './normalizers/texts'
import {
  AppConfigDocument,
  BrandAmbassadorDocument,
  CategoryCardsDocument,
  ColorSwatchesDocument,
  DealsScreenDocument,
  LivestreamSpotlightDocument,
  PdpContentDocument,
  QuizDocument,
  RewardsFaqDocument,
  ShoppingAssistantDocument,
  UrlConfigDocument,
} from './sdk/generated/graphql'
import { askDatoEarly, useDatoQueryResult } from './useDatoQueryResult'

/** The start waits for this one. */
export const requestAppConfig = () => askDatoEarly(AppConfigDocument)
/**
 * Uses the same document as requestAppConfig; asking early for a different one would do nothing
 * for this hook.
 */
export const useAppConfigCms = () => useDatoQueryResult('useAppConfigCms', AppConfigDocument, appConfig)

export const useUrlConfigCms = () => useDatoQueryResult('useUrlConfigCms', UrlConfigDocument, urlConfig)

export const useCategoryCardsCms = () =>
  useDatoQueryResult('useCategoryCardsCms', CategoryCardsDocument, categoryMenu)

export const useColorSwatchCms = () =>
  useDatoQueryResult('useColorSwatchCms', ColorSwatchesDocument, colorSwatches)

export const useDealsScreenCms = () =>
  useDatoQueryResult('useDealsScreenCms', DealsScreenDocument, dealsScreen)

/**
 * The value is null unless both the ambassador record and its questions are there.
 */
export const useInfluencerCms = () =>
  useDatoQueryResult('useInfluencerCms', BrandAmbassadorDocument, influencerExplainer)

/**
 * The value is null when the spotlight has no picture.
 */
export const useLivestreamCms = () =>
  useDatoQueryResult('useLivestreamCms', LivestreamSpotlightDocument, livestreamSpotlight)

export const usePdpCms = () => useDatoQueryResult('usePdpPromoCms', PdpContentDocument, pdpContent)

/**
 * When there is no quiz the value is still an object, with undefined steps and no end screens.
 */
export const useQuizCms = () => useDatoQueryResult('useQuizCms', QuizDocument, quizPage)

export const useRewardsFaqCms = () => useDatoQueryResult('useRewardsFaqCms', RewardsFaqDocument, rewardsFaq)

export const useShoppingAssistantPromptsCms = () =>
  useDatoQueryResult('useShoppingAssistantPromptsCms', ShoppingAssistantDocument, assistantPrompts)
