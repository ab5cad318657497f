import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { ScreenWrapper } from '@/components'
import type { ActivityParams } from '@/features/rewardsActivities'
import { TitledPage, useWebviewRouteData } from '@/features/webView'
import { translate } from '@/i18n'
import { type ModalName, makeScreen, type ScreenName, showModal, useRouteData } from '@/navigation'
import { noop } from '@/utils/async'

type Params = ActivityParams & {
  socialFollowURL?: string
  socialFollowNextModal: typeof ModalName.ValidateInstagramFollow
}

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.FollowSocials]: Params
  }
}

/** The shop's profile at a social network. Leaving it leads back to the modal that rewards the follow. */
function FollowSocialsScreen() {
  const { userId, activity, socialFollowURL, socialFollowNextModal } = useRouteData<Params>()
  const navigation = useNavigation()
  const settings = useWebviewRouteData({ uri: socialFollowURL, disableInjectedStyle: true })

  const onLeave = useEffectEvent(() => {
    if (!socialFollowNextModal || !activity || !userId) return
    // In a step of its own, or a browser's "back" would skip a page.
    setTimeout(() => showModal(socialFollowNextModal, { userId, activity }).catch(noop))
  })
  useEffect(() => navigation.addListener('beforeRemove', () => onLeave()), [navigation])

  return (
    <ScreenWrapper disableScroll>
      <TitledPage title={translate('screenTitles.followSocials')} isOwnSite {...settings} />
    </ScreenWrapper>
  )
}

export const FollowSocials = makeScreen(FollowSocialsScreen)
