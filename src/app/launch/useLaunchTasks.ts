import { useEffect, useState } from 'react'
import type { ConsentState } from '@/analytics/consent'
import { useLaunchDarkly } from '@/analytics/featureFlags'
import { configureAppTracking, initializeAppTracking } from '@/analytics/tracking'
import { Config } from '@/app/config'
import { useAppConfigCms } from '@/services/dato'
import { fetchAccount } from '@/store/account/fetchAccount'
import { fetchLoyaltyTiers } from '@/store/config/configSlice'
import { fetchLoyaltyCampaigns } from '@/store/loyalty/loyaltyActionFunctions'
import { loadRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { selectAccount } from '@/store/selectors'
import { loadShopperData } from '@/store/session/loadUserData'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'

/** The work before the first screen, and what follows a change of consent afterwards. */
export function useLaunchTasks() {
  const dispatch = useAppDispatch()
  const account = useAppSelector(selectAccount)
  const { initialized } = useLaunchDarkly(account)
  const appConfig = useAppConfigCms()
  const minSupportedVersion = appConfig.value?.minSupportedVersion || undefined

  const [oneTrustContext, setConsent] = useState<ConsentState>({})
  const [isShopperKnown, setIsShopperKnown] = useState(false)
  const [tasksDone, setTasksDone] = useState(false)

  async function applyConsent(consentedDevice: boolean, consentedOneTrust: boolean) {
    setConsent({ consentedDevice, consentedOneTrust })
    const consent = consentedDevice && consentedOneTrust
    const configured = configureAppTracking(consent).catch(reportError)
    const customer = await fetchAccount(dispatch)
    // The screens need to know who is shopping; all else they can wait for themselves.
    setIsShopperKnown(true)
    await configured
    await loadShopperData(dispatch, consent, customer)
  }

  async function launch() {
    let device = false
    const [targeting, deviceConsent] = await initializeAppTracking((changed) => {
      applyConsent(device, changed).catch(reportError)
    })
    device = deviceConsent
    await applyConsent(deviceConsent, targeting)
  }
  useComponentDidMount(() => {
    launch()
      .catch(reportError)
      .finally(() => setIsShopperKnown(true))
    const loads = [fetchLoyaltyTiers(dispatch), fetchLoyaltyCampaigns(dispatch), loadRecentlyViewed(dispatch)]
    Promise.allSettled(loads).then((outcomes) => reportAllSettledErrors('useLaunchTasks', outcomes))
  })

  // The services around the shop may hold up the start, but never prevent it.
  useEffect(() => {
    const timer = setTimeout(() => setTasksDone(true), Config.defaultTimeout)
    return () => clearTimeout(timer)
  }, [])
  const isConfigKnown = Boolean(minSupportedVersion) || !appConfig.loading
  // For good: the configuration may be asked for again, under an app that is in use.
  if (!tasksDone && isShopperKnown && initialized && isConfigKnown) setTasksDone(true)
  return { tasksDone, minSupportedVersion, oneTrustContext }
}
