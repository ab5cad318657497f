import { kShop } from '@/config'
import { sms } from '@/platform/sms'
import { type CustomerRecord, KvoError } from '@/types'
import { reportError } from '@/utils/errors'
import { getCustomerResId } from '@/utils/ids'
import { tell } from './gate'

// The shop goes on without messages, so nobody else has to think of a failure.
const run = (operation: string, call: Promise<void>) => {
  call.catch((cause) => reportError(new KvoError(`attentive.${operation}`, { cause })))
}

/** What the SMS service is told. Every call returns at once and reports its own failure. */
export const attentive = {
  initialize: () => run('initialize', sms.initialize({ domain: kShop.attentive, mode: 'production' })),
  identify({ customerId, email }: Pick<CustomerRecord, 'email'> & { customerId?: string }) {
    if (!customerId) return
    run('identify', tell({ email, shopifyId: getCustomerResId(customerId)[0] }, sms.identify))
  },
  /** Shows the form to sign up for messages, over the current screen. */
  triggerCreative: () => run('triggerCreative', sms.triggerCreative()),
  logout: () => run('logout', sms.clearUser()),
}
