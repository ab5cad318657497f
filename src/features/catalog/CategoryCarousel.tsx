import type { ComponentType } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics/featureFlags'
import { $multiCarousel, MultiCarousel } from '@/components/MultiCarousel'
import { PageIndicator } from '@/components/PageIndicator'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { SectionHeader } from '@/components/SectionHeader'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { useCategoryCardsCms } from '@/services/dato'
import { imageAssets } from '@/theme/generated/pictures'
import { CarouselGhost } from './CarouselGhost'
import {
  $categoryCircle,
  type CategoryCard,
  CategoryCircle,
  type CategoryCircleProps,
} from './CategoryCircle'
import { $card } from './styles'

type Props = {
  title?: string
  /** Takes the press of a category in place of its listing. */
  onNavigate?: (category: CategoryCard) => unknown
  hidePageIndicator?: boolean
  CategoryComponent?: ComponentType<CategoryCircleProps>
  GhostComponent?: ComponentProp
  style?: StyleProp<ViewStyle>
}

const kPage = { itemsPerPage: 3, peekSize: 51 }
const kTitle = translate('categoryCarousel.title')

const kDealsCard: CategoryCard = {
  id: 'deals',
  title: translate('deals.deals'),
  accessibilityLabel: translate('deals.deals'),
  picture: imageAssets.dealsCategoryCard,
  cardImage: {},
  url: '',
}

const isDealsCard = (id?: string) => id === kDealsCard.id

/** The shop's departments as round cards; nothing when there are none to show. */
export function CategoryCarousel({
  title = kTitle,
  onNavigate,
  hidePageIndicator = true,
  CategoryComponent = CategoryCircle,
  GhostComponent = CategoriesGhost,
  style,
}: Props) {
  const { push } = useAppNavigation()
  const { value: categories = [], loading } = useCategoryCardsCms()
  const hasDealsCard = useFeatureFlag(FeatureFlagKey.ENABLE_DEALS_CATEGORY_CARD, false)
  const cards = hasDealsCard ? [kDealsCard, ...categories] : categories

  const open = (card: CategoryCard) => {
    if (isDealsCard(card.id)) push(ScreenName.FeaturedDeals)
    else if (onNavigate) onNavigate(card)
    else push(ScreenName.ProductIndex, { categoryId: card.url, title: card.title })
  }

  if (!cards.length && !loading) return null
  return (
    <View style={style}>
      {title ? <SectionHeader title={title} style={$card.carouselTitle} /> : null}
      {cards.length ? (
        <MultiCarousel
          {...kPage}
          accessibilityLabel={translate('a11y.carousels.categoryCarousel')}
          contentContainerStyle={$multiCarousel.contentContainer}
          PageIndicatorComponent={hidePageIndicator ? undefined : PageIndicator}
          data={cards}
          renderItem={({ item }) => (
            <CategoryComponent category={item} onPress={open} style={$multiCarousel.carouselItemContainer} />
          )}
        />
      ) : (
        renderComponentProp(GhostComponent)
      )}
    </View>
  )
}

const CategoriesGhost = () => (
  <CarouselGhost
    {...kPage}
    aspectRatio={1}
    cardStyle={$categoryCircle.circle}
    containerStyle={$categoryCircle.titleRoom}
  />
)
