import { Button, FormTextInput, InlineLink, Text, TopBar } from '@/components'
import { ActivityForm, ActivityPanel, type ActivityParams } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { createSmsSubscription } from '@/store/loyalty'
import { useAppDispatch } from '@/store/store'
import { iconRegistry } from '@/theme'
import { reportError } from '@/utils/errors'
import { phoneUtil } from '@/utils/phone'
import { useAPIResultState } from '@/utils/results'
import { usePhoneInput } from './usePhoneInput'

type Props = ActivityParams & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.AddPhoneNumber]: Props
  }
}

function AddPhoneNumber({ userId, activity, resolve }: Props) {
  const dispatch = useAppDispatch()
  const phone = usePhoneInput()
  const [{ value: isSubmitted, loading, error }, run] = useAPIResultState<true>()
  const number = phoneUtil.parse(phone.value)

  const submit = () => {
    if (!number) return
    const subscription = createSmsSubscription(dispatch, userId, number.nationalNumber, number.countryCode)
    run(subscription.then(() => true)).catch(reportError)
  }
  return (
    <>
      <TopBar titleTx="addPhoneNumber.title" onPressLeftIcon={resolve} withSeparator />
      {isSubmitted ? (
        <ActivityPanel
          icon={iconRegistry.phone}
          header={translate('addPhoneNumber.submittedTitle')}
          headerType="subtitle"
          text={translate('addPhoneNumber.pointsEarned', { count: activity.points ?? 0 })}
        >
          <Button tx="addPhoneNumber.done" onPress={resolve} />
        </ActivityPanel>
      ) : (
        <ActivityForm
          prompt={translate('addPhoneNumber.description')}
          hasFailed={error !== undefined}
          button={{ tx: 'addPhoneNumber.submit', disabled: !number || loading, loading, onPress: submit }}
        >
          <FormTextInput
            {...phone}
            formFieldName="phone-input"
            titleTx="addPhoneNumber.inputTitle"
            keyboardType="phone-pad"
            autoCompleteType="tel"
            autoFocus
          />
          <Disclaimer />
        </ActivityForm>
      )}
    </>
  )
}

const Disclaimer = () => (
  <Text type="caption" secondary>
    {translate('addPhoneNumber.disclaimer.pt1')}{' '}
    <InlineLink type="caption" tx="common.privacyPolicy" to="/policies/privacy-policy" />
    {', '}
    <InlineLink type="caption" tx="common.termsOfService" to="/policies/terms-of-service" />{' '}
    {translate('addPhoneNumber.disclaimer.pt2')}{' '}
    <InlineLink
      type="caption"
      tx="addPhoneNumber.disclaimer.messagingTerms"
      to="/pages/messaging-terms-conditions"
      state={{ title: translate('addPhoneNumber.disclaimer.messagingTermsTitle') }}
    />
    .
  </Text>
)

export const AddPhoneNumberModal = makeModal(AddPhoneNumber)
