import { View } from 'react-native'
import { Button, ButtonType, InlineLink, Spinner, SpinnerColorType, Text } from '@/components'
import { Config } from '@/config'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation } from '@/navigation'
import { useUrlConfigCms } from '@/services/dato'
import type { OrderRecord } from '@/types'
import { $myOrderDetails } from './styles'
import { useCancelOrReturn } from './useCancelOrReturn'

type Props = {
  order: OrderRecord
  isOutdated: boolean
  onLeavePortal: () => void
}

/** Both are done on the returns portal. */
export function CancelOrReturn({ order, isOutdated, onLeavePortal }: Props) {
  const { push } = useAppNavigation()
  const { canCancel, canReturn } = useCancelOrReturn(order)
  const { value: urls } = useUrlConfigCms()
  if (!canCancel && !canReturn) return null
  if (isOutdated) return <Spinner color={SpinnerColorType.dark} containerStyle={$myOrderDetails.checking} />

  const title = translate(canCancel ? 'myOrderDetails.cancelOrder' : 'myOrderDetails.startReturn')
  const openPortal = () => {
    const uri = `${Config.kvoReturns.domain}?orderId=${encodeURIComponent(order.resourceId)}`
    push(ScreenName.TrackingInfoWebView, { uri, title, onLeave: onLeavePortal })
  }
  return (
    <View style={$myOrderDetails.portal}>
      {canCancel ? (
        <Text type="bodySm" secondary tx="myOrderDetails.cancelAdvice" />
      ) : (
        <Text type="bodySm" secondary>
          {translate('returns.paidReturnsMessaging')}
          <InlineLink type="bodySm" tx="returns.returnPolicy" to={urls?.returnPolicyUrl} />
        </Text>
      )}
      <Button type={ButtonType.secondary} text={title} onPress={openPortal} />
    </View>
  )
}
