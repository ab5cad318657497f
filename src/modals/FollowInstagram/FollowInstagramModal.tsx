import { StyleSheet } from 'react-native'
import { Button, Link, TopBar } from '@/components'
import { ActivityPanel, type ActivityParams } from '@/features/rewardsActivities'
import { translate } from '@/i18n'
import { ModalName, type ModalProps, makeModal, showModal } from '@/navigation'
import { socialLogos } from '@/theme'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { openFollowInstagramView } from './openFollowInstagramView'

type Props = ActivityParams & ModalProps

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.FollowInstagram]: Props
  }
}

function FollowInstagram({ userId, activity, resolve, reject }: Props) {
  const validate = () =>
    showModal(ModalName.ValidateInstagramFollow, { userId, activity }).then(resolve, noop)
  return (
    <>
      <TopBar titleTx="followInstagram.title" onPressLeftIcon={reject} withSeparator />
      <ActivityPanel
        icon={socialLogos.instagramSquare}
        header={translate('followInstagram.followHeader')}
        text={translate('followInstagram.followSubheader')}
      >
        <Button tx="followInstagram.ctaText" onPress={() => openFollowInstagramView().catch(reportError)} />
        <Link
          titleTx="followInstagram.alreadyFollowed"
          underline
          onPress={validate}
          style={$followSocial.link}
        />
      </ActivityPanel>
    </>
  )
}

export const FollowInstagramModal = makeModal(FollowInstagram)

const $followSocial = StyleSheet.create({ link: { alignSelf: 'center' } })
