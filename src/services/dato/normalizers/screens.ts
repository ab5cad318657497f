/*
 * Turns the answers for the home, brands, designers, deals and collections screens into lists of
 * cards. The brands and designers screens share withSpotlight, which puts one large card among the
 * others. A missing record is an error for the home screen alone.
 */
import type { BrandCardItem, HomeScreenContent } from '@/types'
import { DatoAPIError } from '../DatoAPIError'
import type {
  BrandCardFragment,
  BrandsScreenQuery,
  CollectionsQuery,
  DealsScreenQuery,
  DesignersScreenQuery,
  HomeScreenQuery,
  SpotlightBannerFragment,
} from '../sdk/generated/graphql'
import { brandCard, brandCardSpotlight, cardList, collectionCard, given, promoCard } from './cards'

/** The cards with the large one just behind their middle. */
function withSpotlight(
  records: BrandCardFragment[] | null | undefined,
  spotlight: SpotlightBannerFragment | null | undefined,
): BrandCardItem[] {
  // Without a carousel there is no list to stand in, so the spotlight is left out too.
  if (!records) return []
  const cards = cardList(records, brandCard)
  // With 4 cards the index is 3, so the spotlight follows the third card. With none the index is
  // 1, which splice brings down to 0, and the spotlight stands alone.
  if (spotlight) cards.splice(Math.floor(cards.length / 2) + 1, 0, brandCardSpotlight(spotlight))
  return cards
}

export const azScreenBrands = ({ azScreen }: BrandsScreenQuery) =>
  withSpotlight(azScreen?.brandsCarousel, azScreen?.brandsSpotlight)

export const azScreenDesigners = ({ azScreen }: DesignersScreenQuery) =>
  withSpotlight(azScreen?.designersCarousel, azScreen?.designersSpotlight)

export function homeScreen({ homeScreen: home }: HomeScreenQuery): HomeScreenContent {
  if (!home) throw new DatoAPIError('homeScreen normalizer', null, 'Home screen record missing')
  // Only the first entry is used. Without one the bar is still an object, so readers needn't check
  // for it.
  const announcement = home.announcementBar?.[0]
  return {
    brandCarousel: cardList(home.brandCarousel, brandCard),
    promoCarousel: cardList(home.promoCarousel, promoCard),
    announcementBar: {
      accessibilityLabel: given(announcement?.accessibilityLabel),
      link: given(announcement?.link),
      title: given(announcement?.title),
    },
  }
}

export const dealsScreen = (answer: DealsScreenQuery) =>
  cardList(answer.dealsScreen?.featuredDeals, promoCard)

export const collectionScreen = (answer: CollectionsQuery) =>
  cardList(answer.collectionScreen?.collections, collectionCard)
