import { useEffect } from 'react'
import { StatusBar } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { OneTrustProvider } from '@/analytics/consent'
import { Tooltip, TooltipChannel, TooltipContextProvider } from '@/components/Tooltip'
import { Config } from '@/config'
import { forgetOpeningLink } from '@/navigation/incomingLinks'
import { AlertHost } from '@/platform/alert'
import { device } from '@/platform/device'
import { splash } from '@/platform/splash'
import { useDidUnmount } from '@/utils/hooks'
import { ErrorBoundary } from './ErrorBoundary'
import { useLaunchTasks } from './launch/useLaunchTasks'
import { AppNavigator } from './navigators'
import { UpdateApp } from './UpdateApp'

/** Milliseconds that the first screen gets to draw itself below the splash */
const kSplashDelay = 500

export function App() {
  const { tasksDone, requiredUpdate, oneTrustContext } = useLaunchTasks()
  useEffect(() => {
    if (!tasksDone) return
    const timer = setTimeout(() => splash.hide(), kSplashDelay)
    return () => clearTimeout(timer)
  }, [tasksDone])
  useDidUnmount(forgetOpeningLink)

  if (!tasksDone) return null
  return (
    <SafeAreaProvider initialMetrics={device.initialMetrics}>
      <StatusBar barStyle="dark-content" />
      {requiredUpdate ? (
        <UpdateApp storePage={requiredUpdate.url} />
      ) : (
        <ErrorBoundary catchErrors={Config.catchErrors}>
          <OneTrustProvider value={oneTrustContext}>
            <TooltipContextProvider>
              <AppNavigator />
              <Tooltip channel={TooltipChannel.BagUpdate} />
            </TooltipContextProvider>
          </OneTrustProvider>
        </ErrorBoundary>
      )}
      <AlertHost />
    </SafeAreaProvider>
  )
}
