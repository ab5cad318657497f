import { useRef } from 'react'
import { View } from 'react-native'
import { Button, ButtonType, InlineLink, Text } from '@/components'
import { Config } from '@/config'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation, useDidAppearEvent } from '@/navigation'
import { useUrlConfigCms } from '@/services/dato'
import type { OrderRecord } from '@/types'
import { $myOrderDetails } from './styles'
import { useCancelOrReturn } from './useCancelOrReturn'

type Props = {
  order: OrderRecord
  /** The portal does not tell what the shopper has done there. */
  onBackFromPortal: () => void
}

/** Both are done on the returns portal. */
export function CancelOrReturn({ order, onBackFromPortal }: Props) {
  const { push } = useAppNavigation()
  const { canCancel, canReturn } = useCancelOrReturn(order)
  const { value: urls } = useUrlConfigCms()
  const wasInPortal = useRef(false)
  useDidAppearEvent(() => {
    if (wasInPortal.current) onBackFromPortal()
    wasInPortal.current = false
  })
  if (!canCancel && !canReturn) return null

  const title = translate(canCancel ? 'myOrderDetails.cancelOrder' : 'myOrderDetails.startReturn')
  const openPortal = () => {
    wasInPortal.current = true
    const uri = `${Config.kvoReturns.domain}?orderId=${encodeURIComponent(order.resourceId)}`
    push(ScreenName.TrackingInfoWebView, { uri, title })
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
