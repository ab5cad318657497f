import { View } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { ArrowBannerCTA, ScreenWrapper, SectionHeader } from '@/components'
import { DealAlerts } from '@/features/deals'
import { PromoCarousel } from '@/features/promotions'
import { translate } from '@/i18n'
import { makeScreen, ScreenName, useAppNavigation } from '@/navigation'
import { useDealsScreenCms } from '@/services/dato'
import { kAllDealsId } from './dealCategories'
import { FeaturedDealsCategories } from './FeaturedDealsCategories'
import { FeaturedDealsComponent } from './FeaturedDealsComponent'
import { $featuredDealsList } from './styles'

function FeaturedDealsScreen() {
  const isByCategory = useFeatureFlag(FeatureFlagKey.SHOW_REDESIGNED_DEALS_SCREEN, false)
  const promotions = useDealsScreenCms()
  const { open } = useAppNavigation()
  const openAllDeals = () =>
    open(ScreenName.ProductIndex, {
      categoryId: kAllDealsId,
      title: translate('deals.allDeals'),
      orderBy: '',
    })

  const header = (
    <View>
      <DealAlerts />
      <PromoCarousel
        promos={promotions.value}
        loading={promotions.loading}
        style={$featuredDealsList.carousel}
      />
      {!isByCategory && (
        <SectionHeader
          title={translate('deals.allDeals')}
          ctaTitle={translate('deals.viewAll')}
          onPressCta={openAllDeals}
          style={$featuredDealsList.sectionHeader}
        />
      )}
    </View>
  )
  const footer = (
    <ArrowBannerCTA
      title={translate('deals.shopAllDeals')}
      onPress={openAllDeals}
      style={$featuredDealsList.footer}
    />
  )
  const Deals = isByCategory ? FeaturedDealsCategories : FeaturedDealsComponent
  return (
    <ScreenWrapper disableScroll>
      <Deals Header={header} Footer={footer} />
    </ScreenWrapper>
  )
}

export const FeaturedDeals = makeScreen(FeaturedDealsScreen)
