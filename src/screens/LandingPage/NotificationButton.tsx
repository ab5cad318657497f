import { Icon } from '@/components'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation, useSignInOptionsModal } from '@/navigation'
import { selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { noop } from '@/utils/async'

export function NotificationButton() {
  const { push } = useAppNavigation()
  const isGuest = useAppSelector(selectIsGuest)
  const showSignIn = useSignInOptionsModal()

  const openSettings = () => push(ScreenName.Notifications)
  return (
    <Icon
      icon="notification24Px"
      accessibilityLabel={translate('screenTitles.notifications')}
      activeOpacity={1}
      onPress={() => (isGuest ? showSignIn().then(openSettings, noop) : openSettings())}
    />
  )
}
