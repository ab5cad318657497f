import { airship, attentive, requestFlags } from '@/analytics'
import { analytics } from '@/platform/analytics'
import { enableKeyboardUse } from '@/platform/focus'
import { requestAppFonts } from '@/platform/fonts'
import { enableMouseScrolling } from '@/platform/scroll'
import { splash } from '@/platform/splash'
import { requestOpeningHome } from '@/screens/Home/requestOpeningHome'
import { requestOpeningListing } from '@/screens/ProductIndex/requestOpeningListing'
import { requestAppConfig } from '@/services/dato'
import { followOrder } from '@/store/account/accountActionFunctions'
import { watchLateOrders } from '@/store/cart/cartKeeper'
import { keepSessionFresh } from '@/store/session/recovery'
import { appStore } from '@/store/store'
import { noop } from '@/utils/async'
import { initCrashReporting, reportError } from '@/utils/errors'
import { launch } from './launch/launch'
import { watchSession } from './launch/watchSession'
import { requestOpeningCode } from './navigators'

/** What has to run before any screen exists. Nothing here may hold up the start. */
export function start() {
  splash.keep()
  initCrashReporting()
  analytics.initialize().catch(reportError)
  enableMouseScrolling()
  enableKeyboardUse()

  // Asked for now, these are there when the first screen wants them. Whoever needs them reports a failure.
  const opening = Promise.allSettled([requestOpeningHome(), requestOpeningListing(), requestOpeningCode()])
  requestAppConfig().catch(noop)
  requestAppFonts().catch(noop)
  requestFlags()
  watchSession()
  keepSessionFresh()
  watchLateOrders(() => followOrder(appStore.dispatch))
  launch(opening)

  // Without the push service there are no messages, which no shopper misses at the start.
  airship.initialize().catch(noop)
  attentive.initialize()
}
