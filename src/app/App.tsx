import { useEffect, useEffectEvent, useState } from 'react'
import { StatusBar } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { OneTrustProvider } from '@/analytics/consent'
import { Tooltip, TooltipChannel, TooltipContextProvider } from '@/components/Tooltip'
import { Config } from '@/config'
import { AlertHost } from '@/platform/alert'
import { device } from '@/platform/device'
import { useAppFonts } from '@/platform/fonts'
import { splash } from '@/platform/splash'
import type { StoreAnswer } from '@/platform/storePage'
import { delay } from '@/utils/async'
import { ErrorBoundary } from './ErrorBoundary'
import { useLaunchTasks } from './launch/useLaunchTasks'
import { versionNotSupported } from './launch/versionNotSupported'
import { AppNavigator } from './navigators'
import { UpdateApp } from './UpdateApp'

/** Milliseconds that the first screen gets to draw itself below the splash */
const kSplashDelay = 500

export function App() {
  const { tasksDone, minSupportedVersion, oneTrustContext } = useLaunchTasks()
  const [areFontsLoaded, fontError] = useAppFonts()
  const [requiredUpdate, setRequiredUpdate] = useState<StoreAnswer>()
  // Words in another face are better than none.
  const isReady = tasksDone && (areFontsLoaded || fontError !== null)

  const checkVersion = useEffectEvent(async () => {
    setRequiredUpdate(await versionNotSupported(minSupportedVersion))
    await delay(kSplashDelay)
    splash.hide()
  })
  useEffect(() => {
    if (isReady) checkVersion()
  }, [isReady])

  if (!isReady) return null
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
