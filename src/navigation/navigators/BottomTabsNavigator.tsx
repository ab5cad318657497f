import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { getFocusedRouteNameFromRoute, useIsFocused, useNavigationState } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { BottomTabIcon } from '@/components/BottomTabIcon'
import { translate } from '@/i18n'
import { screenLayers } from '@/platform/screenLayers'
import { $navigationDefault } from '@/theme'
import { appNav } from '../routes'
import type { TabConfig } from '../types'
import { TabStack } from './TabStack'

const Tabs = createBottomTabNavigator()

const screenOptions: BottomTabNavigationOptions = {
  headerShown: false,
  // All tabs are there from the start, so that the first visit to each shows it at once.
  lazy: false,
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
  return (
    <Tabs.Navigator
      backBehavior="history"
      screenOptions={screenOptions}
      screenLayout={(props) => <TabLayout {...props} />}
    >
      {appNav.appTabs.map((tab) => (
        <Tabs.Screen
          key={tab.name}
          name={tab.name}
          options={({ route }) => tabOptions(tab, getFocusedRouteNameFromRoute(route))}
        >
          {() => <TabStack tab={tab.name} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  )
}
