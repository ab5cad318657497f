import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { getFocusedRouteNameFromRoute, useIsFocused, useNavigationState } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { BottomTabIcon } from '@/components/BottomTabIcon'
import { translate } from '@/i18n'
import { AppTabs } from '@/navigation/names'
import { appNav } from '@/navigation/routes'
import type { TabConfig } from '@/navigation/types'
import { screenLayers } from '@/platform/screenLayers'
import { selectCartItemCount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { $navigationDefault } from '@/theme'
import { TabStack } from './TabStack'
import { useDueTabs } from './useDueTabs'

const Tabs = createBottomTabNavigator()

const screenOptions: BottomTabNavigationOptions = {
  headerShown: false,
  tabBarHideOnKeyboard: true,
  tabBarItemStyle: $navigationDefault.tabBarItem,
  tabBarShowLabel: false,
}

/** Made once: a tab is not drawn again when the pieces in the bag change. */
const tabs = appNav.appTabs.map((tab) => ({ tab, drawStack: () => <TabStack tab={tab.name} /> }))

const tabName = ({ name }: TabConfig, pieces: number) =>
  name === AppTabs.CART_TAB && pieces
    ? translate('a11y.cart.tab', { count: pieces })
    : translate(`a11y.tabs.${name}`)

const tabOptions = (tab: TabConfig, focusedScreen?: string): BottomTabNavigationOptions => ({
  tabBarButtonTestID: tab.name,
  tabBarIcon: ({ focused }) => <TabIcon focused={focused} tab={tab} />,
  tabBarStyle: [
    $navigationDefault.tabBar,
    appNav.shouldHideTabBar(focusedScreen) ? $navigationDefault.tabBarHide : $navigationDefault.tabBarShow,
  ],
})

/** The tab bar holds both looks of an icon, one over the other: what it says must not stand there twice. */
const TabIcon = ({ focused, tab }: { focused: boolean; tab: TabConfig }) =>
  focused === useIsFocused() ? <BottomTabIcon active={focused} tab={tab} /> : null

function TabLayout({ route, children }: { route: { key: string }; children: ReactElement }) {
  const isOnTop = useNavigationState(({ routes, index }) => routes[index]?.key === route.key)
  return <screenLayers.TabLayer isOnTop={isOnTop}>{children}</screenLayers.TabLayer>
}

export function BottomTabsNavigator() {
  const dueTabs = useDueTabs(tabs.length)
  const pieces = useAppSelector(selectCartItemCount)
  return (
    <Tabs.Navigator
      backBehavior={screenLayers.tabHistory}
      screenOptions={screenOptions}
      screenLayout={(props) => <TabLayout {...props} />}
    >
      {tabs.map(({ tab, drawStack }, index) => (
        <Tabs.Screen
          key={tab.name}
          name={tab.name}
          options={({ route }) => ({
            ...tabOptions(tab, getFocusedRouteNameFromRoute(route)),
            tabBarAccessibilityLabel: tabName(tab, pieces),
            lazy: index >= dueTabs,
          })}
        >
          {drawStack}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  )
}
