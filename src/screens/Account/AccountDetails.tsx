import { View } from 'react-native'
import { Text } from '@/components'
import { RewardStatusCTA } from '@/features/rewards'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { fetchOrders } from '@/store/account/accountActionFunctions'
import { useAppDispatch } from '@/store/store'
import { reportError } from '@/utils'
import { AccountNotifications } from './AccountNotifications'
import { AccountSettingsMenu } from './AccountSettingsMenu'
import { OrderCarousel } from './OrderCarousel'
import { PasswordNotice } from './PasswordNotice'
import { $accountDetails } from './styles'

export function AccountDetails({ firstName }: { firstName?: string }) {
  const dispatch = useAppDispatch()
  const { open } = useAppNavigation()

  return (
    <View>
      <PasswordNotice />
      <View style={$accountDetails.header}>
        <Text
          type="h2"
          center
          accessibilityRole="header"
          text={translate('accountDetails.greeting', { name: firstName }).trim()}
        />
        <RewardStatusCTA onPress={() => open(ScreenName.Rewards)} />
      </View>
      <AccountNotifications />
      <OrderCarousel onRetry={() => fetchOrders(dispatch).catch(reportError)} />
      <AccountSettingsMenu />
    </View>
  )
}
