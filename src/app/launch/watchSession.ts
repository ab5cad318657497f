import { offerNewSession } from '@/navigation/useSignInOptionsModal'
import { shopifyDataSource } from '@/services/shopify'
import { endSession } from '@/store/account/accountActionFunctions'
import { appStore } from '@/store/store'
import { reportError } from '@/utils/errors'

/** A session may end anywhere: by a password that was changed in the web shop, or by age. */
export function watchSession() {
  shopifyDataSource.onSessionEnd = () => {
    offerNewSession()
    endSession(appStore.dispatch).catch(reportError)
  }
}
