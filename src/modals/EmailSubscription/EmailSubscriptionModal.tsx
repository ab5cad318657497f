import { FormTextInput, TopBar, useTextInput } from '@/components'
import { ActivityForm } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import {
  registerGuestEmailSubscription,
  selectEmailPreferences,
  updateLoyaltyPreferences,
} from '@/store/loyalty'
import { selectIsGuest, selectIsLoggedIn } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { LoyaltyPreferencesSource } from '@/types'
import { ContainerKeys, regexFormSchemaPresets, setStorageItem, useAttempt, useIsMounted } from '@/utils'

type Props = ModalProps<void> & { defaultEmail?: string }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.EmailSubscription]: Props
  }
}

const checkEmail = (text: string) =>
  regexFormSchemaPresets().email(text) && translate('emailAlerts.inputError')

/** Signs the shopper up for e-mails about deals. */
function EmailSubscription({ defaultEmail, resolve }: Props) {
  const dispatch = useAppDispatch()
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isGuest = useAppSelector(selectIsGuest)
  const hasProfile = Boolean(useAppSelector(selectEmailPreferences).value?.profile)
  const field = useTextInput(defaultEmail, checkEmail)
  const { attempt, hasFailed } = useAttempt()
  const isOpen = useIsMounted()

  const subscribe = async () => {
    if (isLoggedIn && hasProfile)
      return updateLoyaltyPreferences(dispatch, { campaigns: true, dailyFinds: true, surveys: true })
    // Later starts know a guest only by this address. That of a member whom nobody could read would outlast their sign-out.
    if (isGuest && !(await setStorageItem(ContainerKeys.AlertDealsEmail, field.value))) return false
    return registerGuestEmailSubscription(dispatch, field.value, LoyaltyPreferencesSource.DEALS)
  }
  const submit = async () => {
    const isDone = await attempt(subscribe)
    if (isDone && isOpen.current) resolve()
  }

  return (
    <>
      <TopBar titleTx="emailAlerts.title" withSeparator onPressLeftIcon={() => resolve()} />
      <ActivityForm
        prompt={translate('emailAlerts.description')}
        hasFailed={hasFailed}
        button={{
          tx: 'emailAlerts.submit',
          enableLoading: true,
          disabled: !field.touched || Boolean(field.errorsMessage),
          onPress: submit,
        }}
      >
        <FormTextInput
          {...field}
          formFieldName="user-email"
          titleTx="emailAlerts.inputTitle"
          autoFocus={!defaultEmail}
          editable={!defaultEmail}
          aria-disabled={Boolean(defaultEmail)}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          autoCompleteType="email"
        />
      </ActivityForm>
    </>
  )
}

export const EmailSubscriptionModal = makeModal(EmailSubscription)
