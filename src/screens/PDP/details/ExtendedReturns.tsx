import { StyleSheet, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import type { DeliveryReturnsMessage } from '@/types'
import { $notice } from './styles'

type Props = { messagingConfig?: DeliveryReturnsMessage | null; vendorId?: string }

/** Until when something arrives and can be sent back in a season of gifts. */
export function ExtendedReturns({ messagingConfig, vendorId }: Props) {
  const lines = messagingConfig ? deliveryLines(messagingConfig, vendorId) : []
  if (!lines.length) return null
  return (
    <View style={$notice.row}>
      <View style={[$notice.withIcon, $extendedReturns.box]}>
        <Icon icon="xmasCharger" size={24} />
        <View style={$notice.texts}>
          {lines.map((line) => (
            <Text key={line} type="bodySm" text={line} />
          ))}
        </View>
      </View>
    </View>
  )
}

function deliveryLines(message: DeliveryReturnsMessage, vendorId = '') {
  const { expeditedVendors, guaranteedDeliveryBy: deliveryBy, extendedReturnsThrough: validThrough } = message
  const { showGuaranteedDelivery, showExtendedReturns, useHolidayLanguage } = message
  const lines: string[] = []
  if (!showGuaranteedDelivery && !showExtendedReturns) return lines

  const isExpedited = expeditedVendors.size > 0
  if (deliveryBy && (isExpedited ? expeditedVendors.has(vendorId) : showGuaranteedDelivery)) {
    const key = isExpedited ? 'pdp.guaranteedDeliveryExpedited' : 'pdp.guaranteedDelivery'
    lines.push(translate(key, { deliveryBy }))
  }
  if (validThrough && showExtendedReturns) {
    const key = useHolidayLanguage ? 'pdp.extendedReturnsHoliday' : 'pdp.extendedReturns'
    lines.push(translate(key, { validThrough }))
  }
  return lines
}

const $extendedReturns = StyleSheet.create({
  box: { padding: spacing.medium, borderWidth: 1, borderRadius: 4, borderColor: colors.bordersPrimary },
})
