import { useEffect, useEffectEvent } from 'react'
import { StyleSheet } from 'react-native'
import { Analytics } from '@/analytics'
import { Pager, ScreenWrapper, SearchBarCTA, TabBar, useTabState } from '@/components'
import { makeScreen, ScreenName, useAppNavigation, useRouteData } from '@/navigation'
import { spacing, utilityStyles } from '@/theme'
import { BrandsTabKeys, brandsRoutes } from './brandsRoutes'
import { BrandsTab, DesignersTab } from './subtabs'

type RouteData = { tab?: string }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.Brands]: RouteData
  }
}

const trackSubtab = (key: string) => Analytics.trackScreenView(`${ScreenName.Brands}/${key}`)

/** The brands and designers that the editors feature, and the ways to all the others. */
function BrandsScreen() {
  const { push } = useAppNavigation()
  const { tab } = useRouteData<RouteData>()
  const [active, , setTab, pagerRef] = useTabState(brandsRoutes, 0, trackSubtab)
  const isLuxe = active === BrandsTabKeys.DESIGNERS

  const follow = useEffectEvent((asked?: string) => {
    const key = brandsRoutes.find((route) => route.key === asked)?.key ?? BrandsTabKeys.BRANDS
    if (key !== active) setTab(key)
  })
  useEffect(() => follow(tab), [tab])

  const viewAll = () => push(ScreenName.BrandsList, { isLuxe })
  return (
    <ScreenWrapper disableScroll>
      <SearchBarCTA
        tx="brandsTab.searchPlaceholder"
        onPress={() => push(ScreenName.BrandsList, { isLuxe, search: true })}
        containerStyle={$brands.search}
      />
      <TabBar routes={brandsRoutes} active={active} onPress={setTab} style={$brands.tabs} />
      <Pager ref={pagerRef} style={utilityStyles.flex}>
        <BrandsTab onViewAllPress={viewAll} />
        <DesignersTab isShown={isLuxe} onViewAllPress={viewAll} />
      </Pager>
    </ScreenWrapper>
  )
}

export const Brands = makeScreen(BrandsScreen)

const $brands = StyleSheet.create({
  search: { marginHorizontal: spacing.medium },
  tabs: { marginVertical: spacing.large },
})
