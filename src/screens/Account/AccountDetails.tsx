import { View } from 'react-native'
import { Text } from '@/components'
import { RewardStatusCTA } from '@/features/rewards'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation, useDidAppearEvent } from '@/navigation'
import { fetchOrders } from '@/store/account/accountActionFunctions'
import { selectOrders } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import { reportError } from '@/utils'
import { AccountNotifications } from './AccountNotifications'
import { AccountSettingsMenu } from './AccountSettingsMenu'
import { OrderCarousel } from './OrderCarousel'
import { PasswordNotice } from './PasswordNotice'
import { $accountDetails } from './styles'

export function AccountDetails({ firstName }: { firstName?: string }) {
  const store = useAppStore()
  const { open } = useAppNavigation()
  const loadOrders = () => fetchOrders(store.dispatch).catch(reportError)
  // The store knows of a running fetch only for as long as its customer is here.
  useDidAppearEvent(() => selectOrders(store.getState()).loading || loadOrders())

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
      <OrderCarousel onRetry={loadOrders} />
      <AccountSettingsMenu />
    </View>
  )
}
