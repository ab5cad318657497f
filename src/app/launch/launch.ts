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

/** Gives the shopper's answer once the services around the shop go by it. */
async function applyConsent(consentedDevice: boolean, consentedOneTrust: boolean) {
  tell({ consent: { consentedDevice, consentedOneTrust } })
  const consent = consentedDevice && consentedOneTrust
  await configureAppTracking(consent).catch(reportError)
  return consent
}

async function askForConsent() {
  let device = false
  const [targeting, deviceConsent] = await initializeAppTracking((changed) => {
    findShopper(applyConsent(device, changed)).catch(reportError)
  })
  device = deviceConsent
  return applyConsent(device, targeting)
}

/** Who is shopping, and what is theirs, can be read whatever they agreed to. Only the services that track them wait. */
async function findShopper(consent: Promise<boolean>) {
  const customer = await fetchAccount(dispatch)
  // The screens need to know who is shopping; all else they can wait for themselves.
  tell({ isShopperKnown: true })
  await loadShopperData(dispatch, consent, customer)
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
  await findShopper(askForConsent()).catch(reportError)
  tell({ isShopperKnown: true })
}

/** How far the launch has come. */
export const useLaunch = progress.useValue
