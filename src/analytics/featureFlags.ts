import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react'
import { Config } from '@/config'
import { device } from '@/platform/device'
import { createFlagClient, type FlagContext } from '@/platform/flags'
import { ErrorType, KvoError } from '@/types'
import { atMost, noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { getCustomerResId } from '@/utils/ids'
import { ifAgreed, tell } from './gate'
import { inServiceTime } from './inServiceTime'

export enum FeatureFlagKey {
  /** The shopping assistant in search */
  ENABLE_ASSISTANT = 'enable-shopping-assistant',
  /** A deals card first among the categories, in place of the deals banner */
  ENABLE_DEALS_CATEGORY_CARD = 'enable-deals-category-card',
  /** Recommendations of the home screen in tabs, in place of one carousel */
  ENABLE_PRODUCT_REC_TABS = 'enable-product-rec-tabs',
  /** A carousel of quick picks below the cart */
  SHOW_CART_QUICK_PICKS = 'show-cart-quick-picks',
  /** The switch to luxury brands above a listing */
  SHOW_LUXE_FILTER = 'show-luxe-filter',
  /** The shopper's favorites first in the directory of brands */
  SHOW_FAVORITES_IN_DIRECTORY = 'show-favorites-in-directory',
  /** Sponsored products on the product page */
  SHOW_PDP_ADS_CAROUSEL = 'show-pdp-ads-carousel',
  /** Deals grouped by category, in place of one list */
  SHOW_REDESIGNED_DEALS_SCREEN = 'show-redesigned-deals-screen',
  /** Similar products in a sheet, in place of a new listing */
  SHOW_FIND_SIMILAR_MODAL = 'show-find-similar-modal',
  /** The editor's pick badge on product tiles */
  SHOW_EDITORS_PICK_BADGE = 'show-editors-pick-badge',
}

export class LaunchDarklyError extends KvoError {
  override name = 'LaunchDarklyError'
  constructor(source: string, thrown: unknown) {
    const cause = KvoError.ensureError(thrown)
    const isHarmless = cause.message.includes('SDK already initialized')
    super(source, { cause, type: isHarmless ? ErrorType.IGNORED : ErrorType.HANDLED })
  }
}

export const flagClient = createFlagClient({
  mobileKey: Config.launchDarkly.mobileKey,
  version: Config.manifest.version,
})

async function identify(customerId?: string) {
  const own = { kind: 'device', key: await device.uniqueId() } as const
  const customerNumber = ifAgreed(getCustomerResId(customerId)[0])
  const context: FlagContext = customerNumber
    ? { kind: 'multi', user: { key: customerNumber, kind: 'user' }, device: own }
    : own
  await flagClient.identify(context)
}

/** Reports an event by which the service measures the effect of a flag. */
export const trackForFlags = (event: string, data?: Record<string, unknown>, value?: number) =>
  tell(event, (agreed) => flagClient.track(agreed, data, value))

let early: Promise<void> | undefined

/** Asks for this device's flags while the app still starts. */
export function requestFlags() {
  early = identify()
  early.catch(noop) // reported by whoever waits for them
}

/** The early request serves the first time that nobody is signed in. */
function identifyOnce(customerId?: string) {
  const pending = customerId ? undefined : early
  early = undefined
  return pending ?? identify(customerId)
}

/** How long the first screen waits for its flags (ms) before it is drawn with their defaults */
const kPatience = 1000

/**
 * Tells the flag service who is using the app, as far as the shopper agrees. `initialized` turns true for good when
 * the first attempt has ended, whether it succeeded or not, or takes too long.
 */
export function useLaunchDarkly(account?: { customerId?: string }) {
  const [initialized, setInitialized] = useState(false)
  const customerId = account?.customerId

  const onCustomer = useEffectEvent((id?: string) => {
    const identified = inServiceTime(identifyOnce(id)).catch((error) =>
      reportError(new LaunchDarklyError('identify', error)),
    )
    atMost(identified, kPatience).then(() => setInitialized(true))
  })
  useEffect(() => onCustomer(customerId), [customerId])
  useEffect(
    () => () => {
      flagClient.close().catch(reportError)
    },
    [],
  )
  return { client: flagClient, initialized }
}

/** The flag's present value; the default as long as the service has given none. */
export const useFeatureFlag = (key: FeatureFlagKey, defaultValue: boolean): boolean =>
  useSyncExternalStore(flagClient.onChange, () => flagClient.isOn(key, defaultValue))
