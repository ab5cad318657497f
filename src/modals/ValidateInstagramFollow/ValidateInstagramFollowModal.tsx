import { Button, FormTextInput, TopBar } from '@/components'
import { Config } from '@/config'
import { ActivityForm, ActivityPanel, type ActivityParams } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { ModalName, type ModalProps, makeModal, ScreenName, useAppNavigation } from '@/navigation'
import { partnerDataSource } from '@/services/partner'
import { socialLogos } from '@/theme'
import { SocialValidationState } from '@/types'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'
import { useFollowValidation } from './useFollowValidation'

type Props = ActivityParams & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.ValidateInstagramFollow]: Props
  }
}

function ValidateInstagramFollow({ userId, activity, resolve, reject }: Props) {
  const { open } = useAppNavigation()
  const { state, message, handle, changeHandle, validate } = useFollowValidation(userId)
  useComponentDidMount(() => partnerDataSource.fetchEligibleActivities(userId).catch(reportError))

  // Opening a screen closes this modal and the one below it.
  const showProfile = () =>
    open(ScreenName.FollowSocials, {
      userId,
      activity,
      socialFollowURL: Config.instagramUrl,
      socialFollowNextModal: ModalName.ValidateInstagramFollow,
    })
  return (
    <>
      <TopBar titleTx="followInstagram.title" onPressLeftIcon={reject} withSeparator />
      {state === SocialValidationState.VALIDATED ? (
        <ActivityPanel
          icon={socialLogos.instagramSquare}
          header={translate('followInstagram.followedHeader')}
          text={translate('followInstagram.pointsEarnedMsg', { count: activity.points ?? 0 })}
        >
          <Button tx="followInstagram.ctaDone" onPress={resolve} />
        </ActivityPanel>
      ) : (
        <ActivityForm
          prompt={translate('followInstagram.enterYourHandle')}
          button={
            state === SocialValidationState.HANDLENOTFOLLOWED
              ? { tx: 'followInstagram.ctaFollow', onPress: showProfile }
              : { tx: 'followInstagram.ctaSave', enableLoading: true, onPress: validate }
          }
        >
          <FormTextInput
            formFieldName="ighandle"
            titleTx="followInstagram.handleInputLabel"
            autoFocus
            autoCorrect={false}
            autoCapitalize="none"
            value={handle}
            errorsMessage={message}
            disabledValidateOnTouch
            onChangeText={changeHandle}
          />
        </ActivityForm>
      )}
    </>
  )
}

export const ValidateInstagramFollowModal = makeModal(ValidateInstagramFollow)
