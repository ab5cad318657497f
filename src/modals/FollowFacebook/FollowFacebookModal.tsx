import { StyleSheet } from 'react-native'
import { Button, ErrorAlertMessage, TopBar } from '@/components'
import { Config } from '@/config'
import { ActivityPanel, type ActivityParams } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { social } from '@/platform/social'
import { selectLoyaltyProfile } from '@/store/loyalty'
import { useAppSelector } from '@/store/store'
import { socialLogos } from '@/theme'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'

type Props = Pick<ActivityParams, 'activity'> & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.FollowFacebook]: Props
  }
}

function FollowFacebook({ activity, resolve }: Props) {
  const referralCode = useAppSelector(selectLoyaltyProfile)?.referralCode ?? ''
  const [{ value: wasShown, loading, error }, run] = useAPIResultState<boolean>()
  return (
    <>
      <TopBar titleTx="shareFacebook.title" onPressLeftIcon={resolve} withSeparator />
      <ActivityPanel
        icon={socialLogos.facebookSquare}
        header={translate('shareFacebook.header')}
        text={translate('shareFacebook.subHeader', { count: activity.points ?? 0 })}
      >
        {wasShown ? (
          <Button tx="shareFacebook.done" onPress={resolve} />
        ) : (
          <Button
            tx="shareFacebook.share"
            loading={loading}
            onPress={() => run(shareReferral(referralCode)).catch(reportError)}
          />
        )}
        {error !== undefined && <ErrorAlertMessage containerStyle={$followSocial.failure} />}
      </ActivityPanel>
    </>
  )
}

export const FollowFacebookModal = makeModal(FollowFacebook)

/** Whether the dialog was shown; not every device has one. */
async function shareReferral(referralCode: string) {
  const link = `${Config.kvoDomain}?refcode=${encodeURIComponent(referralCode)}&share=facebook`
  if (!(await social.canShareLink(link))) return false
  await social.shareLink(link)
  return true
}

const $followSocial = StyleSheet.create({ failure: { marginHorizontal: 0 } })
