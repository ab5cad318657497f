import { Config } from '@/config'
import { links } from '@/platform/links'
import { social } from '@/platform/social'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { appTrackingPermission, RESULTS } from '@/utils/permissions'
import { isIOS } from '@/utils/platform'
import { createReading, keepFresh } from '@/utils/results'
import { Analytics } from './Analytics'
import { airship } from './airship'
import { onTargetingConsentChange, startOneTrust } from './consent'
import { allowTracking } from './gate'
import { inServiceTime } from './inServiceTime'

/** The system may ask only once, so it is asked at the first start and never again. */
async function askForDeviceConsent() {
  if (!isIOS) return true
  const status = await appTrackingPermission.check()
  if (await getStorageItem<boolean>(ContainerKeys.TrackingTransparencySeen)) return status === RESULTS.GRANTED
  const answer = await appTrackingPermission.request()
  await setStorageItem(ContainerKeys.TrackingTransparencySeen, true)
  return answer === RESULTS.GRANTED
}

const targeting = createReading()

/**
 * Finds out whether the shopper may be tracked; the listener hears of later answers of the targeting consent. It never
 * rejects: a consent that cannot be found out is left open, and asked for again by itself.
 */
export async function initializeAppTracking(
  onChange: (targetingConsent: boolean) => void,
): Promise<[targetingConsent: boolean | undefined, deviceConsent: boolean]> {
  let isLate = false
  const readConsent = async () => {
    const consent = await inServiceTime(startOneTrust())
    if (isLate) onChange(consent)
    return consent
  }
  keepFresh(targeting)
  const consent = targeting.run(readConsent).catch(reportError)
  // Whatever became of that: the shopper may answer before the service is asked again.
  await consent.then(() => onTargetingConsentChange(onChange)).catch(reportError)
  isLate = true
  return [(await consent) ?? undefined, (await askForDeviceConsent().catch(reportError)) ?? false]
}

/** Lets services be told of the shopper or not, and passes the answer on to those that collect by themselves. */
export async function configureAppTracking(answer?: boolean) {
  const consent = answer === true
  allowTracking(answer)
  Analytics.updateCollectConsent(consent)
  links.setAttribution(consent).catch(reportError)
  if (consent) airship.associateVisitor()
  // Without its keys the social network's SDK does not start, and ends the app when it is told of a consent.
  if (!Config.facebook.appId || !Config.facebook.appSecret) return
  await inServiceTime(social.setAdvertiserTracking(consent))
  await inServiceTime(social.initialize(Config.facebook))
}
