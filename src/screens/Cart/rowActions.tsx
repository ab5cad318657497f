import { Image, View } from 'react-native'
import { Text, Touchable } from '@/components'
import { type TxKey, translate } from '@/i18n'
import { type IconKey, iconRegistry } from '@/theme'
import { $cartItems } from './styles'

type Props = { icon: IconKey; tx: TxKey; disabled?: boolean; onPress: () => unknown }

export const RowAction = ({ icon, tx, disabled, onPress }: Props) => (
  <Touchable
    accessibilityLabel={translate(tx)}
    disabled={disabled}
    hitSlop={16}
    onPress={() => onPress()}
    style={[$cartItems.action, disabled && $cartItems.disabledAction]}
  >
    <Image source={iconRegistry[icon]} resizeMode="contain" style={$cartItems.actionIcon} />
    <Text type="captionMedium" tx={tx} />
  </Touchable>
)

/** All that can be done with what is gone. */
export const OutOfStockActions = ({ tx, onRemove }: { tx: TxKey; onRemove: () => unknown }) => (
  <View style={$cartItems.spreadActions}>
    <Text type="captionMedium" uppercase tx={tx} style={$cartItems.error} />
    <Touchable accessibilityLabel={translate('cart.remove')} hitSlop={16} onPress={() => onRemove()}>
      <Text type="captionMedium" tx="cart.remove" style={$cartItems.error} />
    </Touchable>
  </View>
)
