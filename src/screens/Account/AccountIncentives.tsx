import type { ReactNode } from 'react'
import { Image, View } from 'react-native'
import { Text } from '@/components'
import { translate } from '@/i18n'
import { type IconKey, iconRegistry, utilityStyles } from '@/theme'
import { $accountIncentives } from './styles'

/** What an account brings. */
export const AccountIncentives = () => (
  <View style={$accountIncentives.container}>
    <AccountIncentiveItem icon="giftBox">
      {translate('accountIncentives.earnPoints.line1')}
      <Text type="bodySmMedium" tx="accountIncentives.earnPoints.line2" />
      {translate('accountIncentives.earnPoints.line3')}
    </AccountIncentiveItem>
    <AccountIncentiveItem icon="shipping">{translate('accountIncentives.trackOrders')}</AccountIncentiveItem>
    <AccountIncentiveItem icon="heart">{translate('accountIncentives.saveProducts')}</AccountIncentiveItem>
    <AccountIncentiveItem icon="shoppingPrefs">
      {translate('accountIncentives.shoppingPreferences')}
    </AccountIncentiveItem>
  </View>
)

const AccountIncentiveItem = ({ icon, children }: { icon: IconKey; children: ReactNode }) => (
  <View style={$accountIncentives.row}>
    <View style={$accountIncentives.badge}>
      <Image source={iconRegistry[icon]} resizeMode="contain" style={$accountIncentives.icon} />
    </View>
    <Text type="bodySm" style={utilityStyles.flex}>
      {children}
    </Text>
  </View>
)
