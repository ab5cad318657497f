import { airship, attentive } from '@/analytics'
import { splash } from '@/platform/splash'
import { requestOpeningListing } from '@/screens/ProductIndex/requestOpeningListing'
import { requestAppConfig } from '@/services/dato'
import { requestAppFonts } from '@/theme'
import { noop } from '@/utils/async'
import { initCrashReporting } from '@/utils/errors'

/** What has to run before any screen exists. Nothing here may hold up the start. */
export function start() {
  splash.keep()
  initCrashReporting()
  // Without the push service there are no messages, which no shopper misses at the start.
  airship.initialize().catch(noop)
  attentive.initialize()

  // Asked for now, these are there when the first screen wants them. Whoever needs them reports a failure.
  requestAppFonts().catch(noop)
  requestAppConfig().catch(noop)
  requestOpeningListing().catch(noop)
}
