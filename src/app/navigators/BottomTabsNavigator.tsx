import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { getFocusedRouteNameFromRoute, useIsFocused, useNavigationState } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { BottomTabIcon } from '@/components/BottomTabIcon'
import { translate } from '@/i18n'
import { appNav } from '@/navigation/routes'
import type { TabConfig } from '@/navigation/types'
import { screenLayers } from '@/platform/screenLayers'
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

const tabOptions = (tab: TabConfig, focusedScreen?: string): BottomTabNavigationOptions => ({
  tabBarAccessibilityLabel: translate(`a11y.tabs.${tab.name}`),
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
  const dueTabs = useDueTabs(appNav.appTabs.length)
  return (
    <Tabs.Navigator
      backBehavior="history"
      screenOptions={screenOptions}
      screenLayout={(props) => <TabLayout {...props} />}
    >
      {appNav.appTabs.map((tab, index) => (
        <Tabs.Screen
          key={tab.name}
          name={tab.name}
          options={({ route }) => ({
            ...tabOptions(tab, getFocusedRouteNameFromRoute(route)),
            lazy: index >= dueTabs,
          })}
        >
          {() => <TabStack tab={tab.name} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  )
}
