import { Image, type StyleProp, View, type ViewStyle } from 'react-native'
import { Spinner, SpinnerColorType, Text, Touchable } from '@/components'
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
      {image && <Image source={{ uri: image.uri }} resizeMode="contain" style={$cartItems.removedImage} />}
      <Text
        type="bodySm"
        secondary
        accessibilityLiveRegion="polite"
        tx="cart.undoBannerLabel"
        style={$cartItems.removedText}
      />
      {loading ? (
        <Spinner color={SpinnerColorType.dark} containerStyle={$cartItems.removedSpinner} />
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
  )
}
