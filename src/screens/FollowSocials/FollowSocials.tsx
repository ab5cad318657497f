import { useEffect, useEffectEvent } from 'react'
import { ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import type { ActivityParams } from '@/features/rewardsActivities'
import { EmbeddedPage, useWebviewRouteData } from '@/features/webView'
import { type ModalName, makeScreen, type ScreenName, showModal, useRouteData } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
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
  const customerId = useAppSelector(selectCustomerId)
  const { source, ...settings } = useWebviewRouteData({ uri: socialFollowURL, disableInjectedStyle: true })

  const onRemoved = useEffectEvent(() => {
    if (!socialFollowNextModal || !activity || !userId || userId !== customerId) return
    // In a step of its own, or a browser's "back" would skip a page.
    setTimeout(() => showModal(socialFollowNextModal, { userId, activity }).catch(noop))
  })
  useEffect(() => () => onRemoved(), [])

  return (
    <ScreenWrapper disableScroll>
      {source ? <EmbeddedPage source={source} {...settings} /> : <NotFoundComponent />}
    </ScreenWrapper>
  )
}

export const FollowSocials = makeScreen(FollowSocialsScreen)
