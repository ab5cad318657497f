import { translate } from '@/i18n'
import { showModal } from '@/navigation/modals'
import { ModalName } from '@/navigation/names'
import { selectEmailPreferences } from '@/store/loyalty'
import { selectAccountEmail, selectAccountError, selectIsCustomerUnknown } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { iconRegistry } from '@/theme/generated/pictures'
import { noop } from '@/utils/async'
import { PromotionalBanner } from './PromotionalBanner'
import { PromotionalBannerGhost } from './PromotionalBannerGhost'
import { PushAlertOptInBanner } from './PushAlertOptInBanner'
import { usePushOffer } from './usePushOffer'

/** Offers to tell of new deals: by notification, else by e-mail. Who has both sees nothing. */
export function DealAlerts() {
  const defaultEmail = useAppSelector(selectAccountEmail)
  const emails = useAppSelector(selectEmailPreferences)
  // Whoever cannot be read is offered what everybody is.
  const isAwaited = useAppSelector((state) => selectIsCustomerUnknown(state) && !selectAccountError(state))
  const { loading, isOffered, offer } = usePushOffer()

  // A member's are asked for later than the rest of the account.
  const isEmailUnread = defaultEmail && !emails.value && emails.error === undefined
  if (isAwaited || loading || emails.loading || isEmailUnread) return <PromotionalBannerGhost />
  if (isOffered) return <PushAlertOptInBanner {...offer} />
  if (emails.value?.campaigns) return null
  return (
    <PromotionalBanner
      icon={iconRegistry.email}
      text={translate('dealAlerts.emailSignUp')}
      onPress={() => showModal(ModalName.EmailSubscription, { defaultEmail }).catch(noop)}
    />
  )
}
