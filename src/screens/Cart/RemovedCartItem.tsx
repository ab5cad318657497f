import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Spinner, SpinnerColorType, Text, Touchable } from '@/components'
import { ProductImage } from '@/features/product/tile'
import { translate } from '@/i18n'
import type { CartItemRecord } from '@/types'
import { $cartItems } from './styles'

type Props = {
  item: CartItemRecord
  loading?: boolean
  onItemRemoveUndo?: (line: CartItemRecord) => void
  style?: StyleProp<ViewStyle>
}

/** A line that is gone, and the way to bring it back. */
export function RemovedCartItem({ item, loading, onItemRemoveUndo, style }: Props) {
  const image = item.images.find(({ uri }) => uri)
  return (
    <View style={[$cartItems.removed, style]}>
      {image && <ProductImage source={image} resizeMode="contain" containerStyle={$cartItems.removedImage} />}
      <Text announced type="bodySm" secondary tx="cart.undoBannerLabel" style={$cartItems.removedText} />
      <View style={$cartItems.undo}>
        {loading ? (
          <Spinner color={SpinnerColorType.dark} containerStyle={$cartItems.undoSpinner} />
        ) : (
          <Touchable
            accessibilityLabel={translate('cart.undo')}
            hitSlop="auto"
            onPress={() => onItemRemoveUndo?.(item)}
          >
            <Text type="bodySmMedium" underline tx="cart.undo" />
          </Touchable>
        )}
      </View>
    </View>
  )
}
