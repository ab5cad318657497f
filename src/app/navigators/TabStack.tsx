import { useNavigationState } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ReactElement } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { AppTabs } from '@/navigation/names'
import { appNav } from '@/navigation/routes'
import type { ScreenOptions } from '@/navigation/types'
import { screenLayers } from '@/platform/screenLayers'
import { $navigationDefault, iconRegistry, spacing, timing } from '@/theme'
import { isIOS } from '@/utils/platform'
import { getRouteComponent } from './routeComponents'

export const tabNavStackOptions: ScreenOptions = {
  animation: isIOS ? 'simple_push' : 'none',
  animationDuration: timing.quickest,
  headerBackImageSource: iconRegistry.arrowBack,
  headerBackButtonDisplayMode: 'minimal',
  // Never shown, but a screen reader then hears "Go back" instead of the name of a route.
  headerBackTitle: 'Back',
  // Only the browser's header reads this; a phone's keeps that distance by itself.
  ...{ headerRightContainerStyle: { paddingEnd: spacing.medium } },
  // As much on the other side, or the title would leave the middle.
  ...{ headerLeftContainerStyle: { paddingEnd: spacing.medium } },
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  headerTitleStyle: $navigationDefault.headerText,
}

type LayoutProps = { route: { key: string }; options: ScreenOptions; children: ReactElement }

function StackScreenLayout({ route, options, children }: LayoutProps) {
  const isOnTop = useNavigationState(({ routes, index }) => routes[index]?.key === route.key)
  const { StackLayer } = screenLayers
  return <StackLayer isOnTop={isOnTop || options.freezeOnBlur === false}>{children}</StackLayer>
}

const Stack = createNativeStackNavigator()

/** Of a phone's own header, without the status bar */
const kHeaderHeight = 56

/** The stack of one tab: its own screens and those that every tab holds. */
export function TabStack({ tab }: { tab: AppTabs }) {
  const { top } = useSafeAreaInsets()
  // Only the browser's header reads it.
  const headerStyle = { height: kHeaderHeight + top } as ScreenOptions['headerStyle']
  return (
    <Stack.Navigator
      screenOptions={{ ...tabNavStackOptions, headerStyle }}
      screenLayout={(props) => <StackScreenLayout {...props} />}
    >
      {appNav.getAllScreensForTab(tab).map(({ name, options, getId }) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={() => getRouteComponent(name)}
          options={options}
          getId={getId}
        />
      ))}
    </Stack.Navigator>
  )
}
