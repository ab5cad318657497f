import { useEffect, useState } from 'react'
import { isTracked } from '@/analytics/consent'
import { useLaunchDarkly } from '@/analytics/featureFlags'
import { useAppFonts } from '@/platform/fonts'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { timing } from '@/theme/layout'
import { useLaunch } from './launch'
import { useVersionGate } from './useVersionGate'

/** Tells when the first screen may be drawn, and what the root needs besides. */
export function useLaunchTasks() {
  const { consent: oneTrustContext, isShopperKnown, isOpeningDue } = useLaunch()
  const account = useAppSelector(selectAccount)
  const { initialized } = useLaunchDarkly(isTracked(oneTrustContext) ? account : undefined)
  const { isVersionChecked, requiredUpdate } = useVersionGate()
  const [areFontsLoaded, fontError] = useAppFonts()
  const [tasksDone, setTasksDone] = useState(false)

  // What is still missing then comes to a screen that is in use.
  useEffect(() => {
    const timer = setTimeout(() => setTasksDone(true), timing.longest)
    return () => clearTimeout(timer)
  }, [])
  // Words in another face are better than none.
  const areFontsDue = areFontsLoaded || fontError !== null
  // For good: the configuration may be asked for again, under an app that is in use.
  if (!tasksDone && isShopperKnown && isOpeningDue && initialized && isVersionChecked && areFontsDue) {
    setTasksDone(true)
  }
  return { tasksDone, requiredUpdate, oneTrustContext }
}
