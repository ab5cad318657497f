import type { ConsentState } from '@/analytics/consent'
import { configureAppTracking, initializeAppTracking } from '@/analytics/tracking'
import { fetchAccount } from '@/store/account/fetchAccount'
import { fetchLoyaltyTiers } from '@/store/config/configSlice'
import { fetchLoyaltyCampaigns } from '@/store/loyalty/loyaltyActionFunctions'
import { loadRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { updateIdentities, updateVisitor } from '@/store/session/identities'
import { loadShopperData } from '@/store/session/loadUserData'
import { appStore } from '@/store/store'
import { atMost } from '@/utils/async'
import { reportAllSettledErrors, reportError } from '@/utils/errors'
import { whilePresent } from '@/utils/presence'
import { createShared } from '@/utils/shared'

type Launch = { consent: ConsentState; isShopperKnown: boolean; isOpeningDue: boolean }

const { dispatch } = appStore
const progress = createShared<Launch>({ consent: {}, isShopperKnown: false, isOpeningDue: false })

const tell = (news: Partial<Launch>) => progress.set({ ...progress.get(), ...news })

/** Gives the shopper's answer once the services around the shop go by it. */
async function applyConsent(consentedDevice: boolean, consentedOneTrust?: boolean) {
  const consent = consentedOneTrust && consentedDevice
  const configured = configureAppTracking(consent).catch(reportError)
  tell({ consent: { consentedDevice, consentedOneTrust } })
  await configured
  return consent === true
}

/** Holds at once, whether or not anybody knows whose account it is. */
async function updateNames() {
  reportAllSettledErrors('consent', await Promise.allSettled([updateIdentities(), updateVisitor()]))
}

async function askForConsent() {
  let device = false
  const [targeting, deviceConsent] = await initializeAppTracking((changed) => {
    applyConsent(device, changed)
    updateNames()
  })
  device = deviceConsent
  return applyConsent(device, targeting)
}

/** Who is shopping, and what is theirs, can be read whatever they agreed to. Only the services that track them wait. */
async function findShopper(consent: Promise<boolean>) {
  const goOn = whilePresent()
  const customer = await fetchAccount(dispatch)
  // The screens need to know who is shopping; all else they can wait for themselves.
  tell({ isShopperKnown: true })
  await goOn(() => loadShopperData(dispatch, consent, customer))
}

/**
 * One after the other: nobody waits for them, and a service that is slow to answer must not hold all the connections that
 * a phone or a browser opens to one host.
 */
async function loadProgram() {
  await fetchLoyaltyTiers(dispatch).catch(reportError)
  await fetchLoyaltyCampaigns(dispatch)
}

/** How long after the start the first screen may wait for its products (ms): drawn with them, it needs no skeleton */
const kPatience = 600

/**
 * Finds out who is shopping and what they agreed to, and loads what belongs to them. `opening` ends when the
 * products of the first screen are there.
 */
export async function launch(opening: Promise<unknown>) {
  const loads = [loadProgram(), loadRecentlyViewed(dispatch)]
  Promise.allSettled(loads).then((outcomes) => reportAllSettledErrors('launch', outcomes))
  atMost(opening, kPatience).then(() => tell({ isOpeningDue: true }))
  const consent = askForConsent()
  try {
    await findShopper(consent)
  } catch (error) {
    reportError(error)
    tell({ isShopperKnown: true })
    await consent
    await updateNames()
  }
}

/** How far the launch has come. */
export const useLaunch = progress.useValue
