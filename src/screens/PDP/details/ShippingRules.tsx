import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import type { Money, ProductShippingInfo } from '@/types'
import { $notice } from './styles'

type Props = Partial<ProductShippingInfo> & { price?: Money; style?: StyleProp<ViewStyle> }

const kLeastForFreeShipping = 15
const kUsualDays = '1-2'

/** "NY", "NY or NJ", "NY, NJ, or CT" */
function alternatives(names: string[]) {
  if (names.length < 2) return names[0]
  const states = names.slice(0, -1).join(', ')
  return translate(names.length > 2 ? 'shipping.severalStates' : 'shipping.twoStates', {
    states,
    last: names.at(-1),
  })
}

export function ShippingRules({
  handlingTime = kUsualDays,
  restrictedStates = [],
  returnable,
  price,
  style,
}: Props) {
  const sentences = [translate('shipping.usuallyShips', { handlingTime: handlingTime.replace('d', '') })]
  if (restrictedStates.length) {
    sentences.push(translate('shipping.currentlyNotShipping', { states: alternatives(restrictedStates) }))
  }
  return (
    <View style={[$notice.row, $notice.withIcon, style]}>
      <Icon icon="shipping" />
      <View style={$notice.texts}>
        {price?.value.gte(kLeastForFreeShipping) && (
          <Text
            type="bodySmMedium"
            uppercase
            tx={returnable ? 'shipping.freeShippingAndEasyReturns' : 'shipping.freeShipping'}
            style={$shippingRules.header}
          />
        )}
        <Text type="bodySm" secondary text={sentences.join(' ')} />
      </View>
    </View>
  )
}

const $shippingRules = StyleSheet.create({ header: { letterSpacing: 0.4 } })
