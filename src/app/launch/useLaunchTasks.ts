import { useEffect, useEffectEvent, useState } from 'react'
import type { ConsentState } from '@/analytics/consent'
import { useLaunchDarkly } from '@/analytics/featureFlags'
import { configureAppTracking, initializeAppTracking } from '@/analytics/tracking'
import { Config } from '@/app/config'
import { useAppConfigCms } from '@/services/dato'
import { fetchLoyaltyTiers } from '@/store/config/configSlice'
import { fetchLoyaltyCampaigns } from '@/store/loyalty/loyaltyActionFunctions'
import { selectQuizActivity } from '@/store/loyalty/selectors'
import {
  fetchStylePreferences,
  syncLocalStylePreferences,
} from '@/store/personalization/personalizationActionFunctions'
import { loadRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { selectAccount } from '@/store/selectors'
import { loadUserData } from '@/store/session/loadUserData'
import { appStore, useAppDispatch, useAppSelector } from '@/store/store'
import { noop } from '@/utils/async'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'

/** True once the time is up. */
function useTimeLimit(milliseconds: number) {
  const [isOver, setIsOver] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), milliseconds)
    return () => clearTimeout(timer)
  }, [milliseconds])
  return isOver
}

/** The work before the first screen, and what follows a change of consent or customer afterwards. */
export function useLaunchTasks() {
  const dispatch = useAppDispatch()
  const account = useAppSelector(selectAccount)
  const { initialized } = useLaunchDarkly(account)
  const appConfig = useAppConfigCms()
  const minSupportedVersion = appConfig.value?.minSupportedVersion || undefined

  const [oneTrustContext, setConsent] = useState<ConsentState>({})
  const [stepsEnded, setStepsEnded] = useState(false)
  const [userDataReady, setUserDataReady] = useState(false)
  const isTimeOver = useTimeLimit(Config.defaultTimeout)

  async function applyConsent(consentedDevice: boolean, consentedOneTrust: boolean) {
    setConsent({ consentedDevice, consentedOneTrust })
    const consent = consentedDevice && consentedOneTrust
    await configureAppTracking(consent).catch(reportError)
    await loadUserData(dispatch, consent)
  }

  async function launch() {
    let device = false
    const [targeting, deviceConsent] = await initializeAppTracking((changed) => {
      applyConsent(device, changed).catch(reportError)
    })
    device = deviceConsent
    await applyConsent(deviceConsent, targeting)
    setUserDataReady(true)
    const loads = [fetchLoyaltyTiers(dispatch), fetchLoyaltyCampaigns(dispatch), loadRecentlyViewed(dispatch)]
    reportAllSettledErrors('useLaunchTasks', await Promise.allSettled(loads))
  }
  useComponentDidMount(() => {
    launch()
      .catch(reportError)
      .finally(() => setStepsEnded(true))
  })

  // Read from the store at that moment: the activity has no part in when this runs.
  const loadPreferences = useEffectEvent((customerId?: string) => {
    const isQuizOpen = selectQuizActivity(appStore.getState())?.isAvailableToUser
    const load = customerId && isQuizOpen ? syncLocalStylePreferences : fetchStylePreferences
    load(dispatch, customerId as string).catch(noop)
  })
  const customerId = account?.customerId
  useEffect(() => {
    if (userDataReady) loadPreferences(customerId)
  }, [userDataReady, customerId])

  // The services around the shop may hold up the start, but never prevent it.
  const isConfigKnown = Boolean(minSupportedVersion) || !appConfig.loading
  const tasksDone = isTimeOver || (stepsEnded && initialized && isConfigKnown)
  return { tasksDone, minSupportedVersion, oneTrustContext }
}
