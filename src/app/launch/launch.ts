import type { ConsentState } from '@/analytics/consent'
import { configureAppTracking, initializeAppTracking } from '@/analytics/tracking'
import { fetchAccount } from '@/store/account/fetchAccount'
import { fetchLoyaltyTiers } from '@/store/config/configSlice'
import { fetchLoyaltyCampaigns } from '@/store/loyalty/loyaltyActionFunctions'
import { loadRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { loadShopperData } from '@/store/session/loadUserData'
import { appStore } from '@/store/store'
import { atMost } from '@/utils/async'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import { createShared } from '@/utils/shared'

type Launch = { consent: ConsentState; isShopperKnown: boolean; isOpeningDue: boolean }

const { dispatch } = appStore
const progress = createShared<Launch>({ consent: {}, isShopperKnown: false, isOpeningDue: false })

const tell = (news: Partial<Launch>) => progress.set({ ...progress.get(), ...news })

async function applyConsent(consentedDevice: boolean, consentedOneTrust: boolean) {
  tell({ consent: { consentedDevice, consentedOneTrust } })
  const consent = consentedDevice && consentedOneTrust
  const configured = configureAppTracking(consent).catch(reportError)
  const customer = await fetchAccount(dispatch)
  // The screens need to know who is shopping; all else they can wait for themselves.
  tell({ isShopperKnown: true })
  await configured
  await loadShopperData(dispatch, consent, customer)
}

async function findShopper() {
  let device = false
  const [targeting, deviceConsent] = await initializeAppTracking((changed) => {
    applyConsent(device, changed).catch(reportError)
  })
  device = deviceConsent
  await applyConsent(deviceConsent, targeting)
}

/** How long after the start the first screen may wait for its products (ms): drawn with them, it needs no skeleton */
const kPatience = 600

/**
 * Finds out who is shopping and what they agreed to, and loads what belongs to them. `opening` ends when the
 * products of the first screen are there.
 */
export async function launch(opening: Promise<unknown>) {
  const loads = [fetchLoyaltyTiers(dispatch), fetchLoyaltyCampaigns(dispatch), loadRecentlyViewed(dispatch)]
  Promise.allSettled(loads).then((outcomes) => reportAllSettledErrors('launch', outcomes))
  atMost(opening, kPatience).then(() => tell({ isOpeningDue: true }))
  await findShopper().catch(reportError)
  tell({ isShopperKnown: true })
}

/** How far the launch has come. */
export const useLaunch = progress.useValue
