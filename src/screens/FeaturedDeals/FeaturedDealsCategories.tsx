import type { ReactElement } from 'react'
import { ScrollView, View } from 'react-native'
import { Ghost, GhostChild, LoadFailure, SectionHeader, useRefreshControl } from '@/components'
import { kPipItemHeight, ProductCarousel, ProductCarouselGhost } from '@/features/product/tile'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { useAppSize } from '@/platform/appSize'
import { spacing, typography } from '@/theme'
import { SearchFacet } from '@/types'
import { kAllDealsId, kDealCategories } from './dealCategories'
import { $featuredDealsList } from './styles'
import { type LoadedDealCategory, useDealsByCategory } from './useDealsByCategory'
import { useTileActions } from './useTileActions'

/** A carousel of deals for each category. */
export function FeaturedDealsCategories({ Header, Footer }: { Header: ReactElement; Footer: ReactElement }) {
  const { categories, loading, refresh } = useDealsByCategory(kDealCategories)
  const [refreshControl] = useRefreshControl(refresh)

  const sections = categories?.map((category) => <DealsSection key={category.categoryId} {...category} />)
  return (
    <ScrollView refreshControl={refreshControl}>
      {Header}
      <View style={$featuredDealsList.sections}>
        {loading ? (
          <>
            <DealsSectionGhost />
            <DealsSectionGhost />
          </>
        ) : (
          (sections ?? <LoadFailure onRetry={refresh} style={$featuredDealsList.failure} />)
        )}
      </View>
      {!loading && Footer}
    </ScrollView>
  )
}

function DealsSection({ title, categoryId, products }: LoadedDealCategory) {
  const { push } = useAppNavigation()
  const tileActions = useTileActions()
  const viewAll = () =>
    push(ScreenName.ProductIndex, {
      categoryId: kAllDealsId,
      title,
      filters: `${SearchFacet.category}|${categoryId}`,
      orderBy: 'CreateDate desc',
    })
  return (
    <View>
      <SectionHeader
        title={title}
        ctaTitle={translate('common.viewAll')}
        onPressCta={viewAll}
        style={$featuredDealsList.sectionHeader}
      />
      <ProductCarousel {...tileActions} data={products} onFinalCardCta={viewAll} />
    </View>
  )
}

function DealsSectionGhost() {
  const { width } = useAppSize()
  return (
    <View>
      <View style={$featuredDealsList.sectionHeader}>
        <Ghost height={typography.h3.lineHeight} containerStyle={$featuredDealsList.titleGhost}>
          <GhostChild width={160} height={20} />
        </Ghost>
      </View>
      <ProductCarouselGhost height={kPipItemHeight} width={width / 2 - spacing.extraLarge} />
    </View>
  )
}
