import { createContext, useContext } from 'react'
import { kShop } from '@/config'
import { consent } from '@/platform/consent'
import { KvoError } from '@/types'
import { isIOS } from '@/utils/platform'

/** The category of cookies and identifiers by which a shopper is recognized elsewhere. */
const kTargeting = 'C0004'

const kSettings = {
  storageLocation: 'cdn.cookielaw.org',
  domainIdentifier: isIOS ? kShop.consentIds.ios : kShop.consentIds.android,
  language: 'en',
  parameters: { countryCode: 'us', regionCode: 'ca' },
}

const isConsent = (status: number) => status === 1

/** Starts the consent service. Answers whether the shopper agrees to targeting. */
export async function startOneTrust(): Promise<boolean> {
  try {
    await consent.start(kSettings)
    return isConsent(await consent.getStatus(kTargeting))
  } catch (cause) {
    throw new KvoError('startOneTrust', { cause })
  }
}

/** Hears of each later answer of the shopper, for as long as the app runs. */
export const onTargetingConsentChange = (listener: (granted: boolean) => void) =>
  consent.onChange(kTargeting, (status) => listener(isConsent(status)))

export const showOneTrustPreferences = () => consent.showPreferences()

/** Both are needed: the device's permission to track, and the shopper's consent to targeting. */
export type ConsentState = { consentedDevice?: boolean; consentedOneTrust?: boolean }

export const isTracked = ({ consentedDevice, consentedOneTrust }: ConsentState) =>
  consentedDevice === true && consentedOneTrust === true

const ConsentContext = createContext<ConsentState>({})

/** Takes the present consent as its `value`. */
export const OneTrustProvider = ConsentContext.Provider

export const useTrackingConsent = (): boolean => isTracked(useContext(ConsentContext))
