import { email } from '@/platform/email'
import { noop } from '@/utils/async'
import { isIOS } from '@/utils/platform'
import { tell } from './gate'

/** What the e-mail service is told. It serves iPhones only, and a failure costs nothing. */
export const klaviyo = {
  /** An empty address at sign-out. */
  setUserWithEmail(address: string) {
    if (isIOS) (address ? tell(address, email.setUserWithEmail) : email.resetUser()).catch(noop)
  },
  registerDeviceToken(token: string) {
    if (isIOS) email.registerDeviceToken(token).catch(noop)
  },
}
