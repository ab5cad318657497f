import { ScreenWrapper, Text } from '@/components'
import type { TxKey } from '@/i18n'
import { makeScreen } from '@/navigation'
import { selectAccount } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { EmailPreferences, kEmailSubjects } from './EmailPreferences'
import { PreferencesGhost } from './PreferencesGhost'
import { kPushChannels, PushPreferences } from './PushPreferences'
import { $notificationSettings } from './styles'

function NotificationSettingsScreen() {
  const account = useAppSelector(selectAccount)
  return (
    <ScreenWrapper contentContainerStyle={$notificationSettings.content}>
      <Subtitle tx="notifications.pushSubtitle" />
      {account ? (
        <PushPreferences customerId={account.customerId} />
      ) : (
        <PreferencesGhost subjects={kPushChannels} />
      )}
      <Subtitle tx="notifications.emailSubtitle" />
      {account ? <EmailPreferences email={account.email} /> : <PreferencesGhost subjects={kEmailSubjects} />}
    </ScreenWrapper>
  )
}

const Subtitle = ({ tx }: { tx: TxKey }) => (
  <Text type="subtitle" accessibilityRole="header" tx={tx} style={$notificationSettings.subtitle} />
)

export const NotificationSettings = makeScreen(NotificationSettingsScreen, [], true)
