import { useState } from 'react'
import { Analytics } from '@/analytics'
import { ScreenVisibleProvider } from '@/components/ScreenVisible'
import { ScreenWrapper } from '@/components/ScreenWrapper'
import { Pager, TabBar, useTabState } from '@/components/TabBar'
import { useRefreshControl } from '@/components/useRefreshControl'
import { makeScreen } from '@/navigation'
import { Discover } from './Discover'
import { ForYou } from './ForYou'
import { HomeBanner } from './HomeBanner'
import { HomeContentContext } from './HomeContentContext'
import { HomeTabKeys, homeRoutes } from './homeRoutes'
import { PromoBar } from './PromoBar'
import { $homeScreen } from './styles'
import { useDiscoverNudge } from './useDiscoverNudge'
import { useHomeContent } from './useHomeContent'

const trackTabAnalytics = (key: string) => Analytics.trackScreenView(key)

function HomeScreen() {
  const [active, , setTab, pagerRef] = useTabState(homeRoutes, 0, trackTabAnalytics)
  const [content, refreshHomeContent] = useHomeContent()
  const [refreshControl, handleRefresh] = useRefreshControl(refreshHomeContent)
  const nudge = useDiscoverNudge()
  const isDiscoverShown = active === HomeTabKeys.DISCOVER

  // The feed waits until the page in view has what it needs.
  const [isDiscoverDue, setDiscoverDue] = useState(false)
  if (!isDiscoverDue && (isDiscoverShown || !content.recommendations.loading)) setDiscoverDue(true)

  const handleTabPress = (key: string) => {
    if (key === HomeTabKeys.DISCOVER) nudge.dismiss()
    setTab(key)
  }
  return (
    <ScreenWrapper disableScroll safeAreaEdges={['top']}>
      <HomeContentContext value={content}>
        <HomeBanner />
        <PromoBar />
        {/* Where everything below stands depends on the nudge, which takes a moment to be read. */}
        {nudge.isKnown && (
          <>
            <TabBar
              routes={homeRoutes}
              active={active}
              onPress={handleTabPress}
              style={nudge.isDismissed && $homeScreen.roomyTabBar}
            />
            <Pager ref={pagerRef} style={$homeScreen.page}>
              <ScreenVisibleProvider forceNotVisible={isDiscoverShown}>
                <ForYou
                  handleRefresh={handleRefresh}
                  refreshControl={refreshControl}
                  showDiscoverTooltipOnHome={nudge.isShown}
                  isShown={!isDiscoverShown}
                />
              </ScreenVisibleProvider>
              <ScreenVisibleProvider forceNotVisible={!isDiscoverShown}>
                {isDiscoverDue && <Discover isShown={isDiscoverShown} />}
              </ScreenVisibleProvider>
            </Pager>
          </>
        )}
      </HomeContentContext>
    </ScreenWrapper>
  )
}

export const Home = makeScreen(HomeScreen)
