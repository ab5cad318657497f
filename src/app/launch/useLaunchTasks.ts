import { useEffect, useState } from 'react'
import { useLaunchDarkly } from '@/analytics/featureFlags'
import { Config } from '@/config'
import { useAppConfigCms } from '@/services/dato'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { useLaunch } from './launch'

/** Tells when the first screen may be drawn, and what the root needs besides. */
export function useLaunchTasks() {
  const { consent: oneTrustContext, isShopperKnown, isOpeningDue } = useLaunch()
  const { initialized } = useLaunchDarkly(useAppSelector(selectAccount))
  const appConfig = useAppConfigCms()
  const minSupportedVersion = appConfig.value?.minSupportedVersion || undefined
  const [tasksDone, setTasksDone] = useState(false)

  // The services around the shop may hold up the start, but never prevent it.
  useEffect(() => {
    const timer = setTimeout(() => setTasksDone(true), Config.defaultTimeout)
    return () => clearTimeout(timer)
  }, [])
  const isConfigKnown = Boolean(minSupportedVersion) || !appConfig.loading
  // For good: the configuration may be asked for again, under an app that is in use.
  if (!tasksDone && isShopperKnown && isOpeningDue && initialized && isConfigKnown) setTasksDone(true)
  return { tasksDone, minSupportedVersion, oneTrustContext }
}
