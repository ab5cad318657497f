import { type LinkingOptions, NavigationContainer, useNavigationState } from '@react-navigation/native'
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { type ReactElement, useEffect } from 'react'
import { ScreenLoader } from '@/components/ScreenLoader'
import { Config } from '@/config'
import { mayPress } from '@/navigation/doubleTap'
import { getInitialURL, listenForLinks } from '@/navigation/incomingLinks'
import { getPathFromState, getStateFromPath } from '@/navigation/links'
import { BottomTabsName } from '@/navigation/names'
import { navigationRef } from '@/navigation/navigationRef'
import { useOpenPages } from '@/navigation/openPages'
import { pageTitle } from '@/navigation/pageTitle'
import { modalRoutes } from '@/navigation/routes'
import { ScreenStandInContext } from '@/navigation/screenStandIn'
import { useHardwareBackButton } from '@/navigation/useHardwareBackButton'
import { retryPhotos } from '@/platform/photo'
import { PressFilter } from '@/platform/pressFilter'
import { screenLayers } from '@/platform/screenLayers'
import { navTheme } from '@/theme'
import { useComeBackEvent } from '@/utils/hooks'
import { renewReadings } from '@/utils/results'
import { BottomTabsNavigator } from './BottomTabsNavigator'
import { getRouteComponent } from './routeComponents'
import { ScreenStandIn } from './ScreenStandIn'

const Root = createNativeStackNavigator()

const { RootLayer, presentations } = screenLayers

const rootNavOptions: NativeStackNavigationOptions = { headerShown: false, animationTypeForReplace: 'push' }
const modalOptions: NativeStackNavigationOptions = {
  presentation: presentations.modal,
  contentStyle: { backgroundColor: navTheme.colors.background },
}

const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: [`${Config.deepLinkScheme}://`],
  getStateFromPath,
  getPathFromState: (state) => getPathFromState(state as Parameters<typeof getPathFromState>[0]),
  getInitialURL,
  // Later links come through `listenForLinks`: the container would throw away the tab's open screens.
  subscribe: () => () => undefined,
}

const canExit = (routeName: string) => Config.androidExitRoutes.includes(routeName)

function RootLayout({ route, children }: { route: { key: string }; children: ReactElement }) {
  const isOnTop = useNavigationState(({ routes, index }) => routes[index]?.key === route.key)
  return <RootLayer isOnTop={isOnTop}>{children}</RootLayer>
}

/** The tab bar with all screens, and the modals above it. */
export function AppNavigator() {
  useHardwareBackButton(canExit, navigationRef)
  useEffect(listenForLinks, [])
  useComeBackEvent(() => {
    renewReadings()
    retryPhotos()
  })
  const { key, initialState } = useOpenPages()

  return (
    <NavigationContainer
      key={key}
      ref={navigationRef}
      initialState={initialState}
      linking={linking}
      theme={navTheme}
      fallback={<ScreenLoader />}
      documentTitle={{ formatter: pageTitle }}
    >
      <ScreenStandInContext value={ScreenStandIn}>
        <PressFilter mayPress={mayPress}>
          <Root.Navigator screenOptions={rootNavOptions} screenLayout={(props) => <RootLayout {...props} />}>
            <Root.Screen name={BottomTabsName} component={BottomTabsNavigator} />
            <Root.Group screenOptions={modalOptions}>
              {modalRoutes.map(({ name, fullScreen }) => (
                <Root.Screen
                  key={name}
                  name={name}
                  getComponent={() => getRouteComponent(name)}
                  options={fullScreen && { presentation: presentations.fullScreenModal }}
                />
              ))}
            </Root.Group>
          </Root.Navigator>
        </PressFilter>
      </ScreenStandInContext>
    </NavigationContainer>
  )
}
