import { useEffect, useEffectEvent, useState } from 'react'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { OneTrustProvider } from '@/analytics/consent'
import { Config } from '@/app/config'
import { Tooltip, TooltipChannel, TooltipContextProvider } from '@/components/Tooltip'
import { AppNavigator } from '@/navigation/navigators'
import { AlertHost } from '@/platform/alert'
import { splash } from '@/platform/splash'
import { useAppFonts } from '@/theme'
import { delay } from '@/utils/async'
import { ErrorBoundary } from './ErrorBoundary'
import { useLaunchTasks } from './launch/useLaunchTasks'
import { versionNotSupported } from './launch/versionNotSupported'
import { UpdateApp } from './UpdateApp'

/** Milliseconds that the first screen gets to draw itself below the splash */
const kSplashDelay = 500

export function App() {
  const { tasksDone, minSupportedVersion, oneTrustContext } = useLaunchTasks()
  const areFontsReady = useAppFonts()
  const [updateRequired, setUpdateRequired] = useState(false)

  const checkVersion = useEffectEvent(async () => {
    setUpdateRequired(await versionNotSupported(minSupportedVersion))
    await delay(kSplashDelay)
    splash.hide()
  })
  useEffect(() => {
    if (tasksDone) checkVersion()
  }, [tasksDone])

  if (!tasksDone || !areFontsReady) return null
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      {updateRequired ? (
        <UpdateApp />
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
