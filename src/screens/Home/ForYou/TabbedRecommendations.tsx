import { use, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { $multiCarousel } from '@/components/MultiCarousel'
import { SectionHeader } from '@/components/SectionHeader'
import { Pager, TabBarOverflow, useTabState } from '@/components/TabBar'
import { PIPItem } from '@/features/product/tile/PIPItem'
import { ProductCarousel } from '@/features/product/tile/ProductCarousel'
import { kPipItemHeight } from '@/features/product/tile/styles'
import { translate } from '@/i18n'
import { useProductNavigator } from '@/navigation'
import { spacing } from '@/theme/layout'
import type { ProductRecord } from '@/types'
import { HomeContentContext } from '../HomeContentContext'
import { nostoTabRoutes } from './nostoTabRoutes'
import { RecommendationsGhost } from './RecommendationsGhost'

/** The personal and the curated slots, one at a time. */
export function TabbedRecommendations() {
  const { loading, value: campaigns } = use(HomeContentContext).recommendations
  const routes = nostoTabRoutes(campaigns)
  const [active, , setTab, pagerRef] = useTabState(routes)
  const showFirst = useEffectEvent(() => setTab(0))
  useEffect(() => {
    if (campaigns) showFirst()
  }, [campaigns])

  if (loading) return <RecommendationsGhost headerHeight={kHeaderHeight} style={$tabbed.ghost} />
  if (!active) return null
  return (
    <View>
      <SectionHeader title={translate('home.startShopping')} style={$tabbed.title} />
      <TabBarOverflow routes={routes} active={active} onPress={setTab} />
      <Pager ref={pagerRef} style={$tabbed.pager}>
        {routes.map(({ key, products }) => (
          <TabPage key={key} products={products} isActive={key === active} />
        ))}
      </Pager>
    </View>
  )
}

/** Drawn when its tab is first chosen. */
function TabPage({ products, isActive }: { products: ProductRecord[]; isActive: boolean }) {
  const openProduct = useProductNavigator()
  const [wasActive, setWasActive] = useState(isActive)
  if (isActive && !wasActive) setWasActive(true)
  if (!wasActive) return null
  return (
    <ProductCarousel
      data={products}
      renderItem={({ item, index }) => (
        <PIPItem
          product={item}
          index={index}
          fixFontSize
          onPress={openProduct}
          style={$multiCarousel.carouselItemContainer}
        />
      )}
    />
  )
}

/** Of the title with the tabs below it */
const kHeaderHeight = 78
const kPagerHeight = kPipItemHeight + 160

const $tabbed = StyleSheet.create({
  title: { marginHorizontal: spacing.medium, marginBottom: spacing.extraSmall },
  pager: { height: kPagerHeight, marginTop: spacing.medium },
  ghost: { height: kHeaderHeight + spacing.medium + kPagerHeight },
})
