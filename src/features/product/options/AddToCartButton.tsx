import type { StyleProp, ViewStyle } from 'react-native'
import { Button } from '@/components/Button'
import { type PurchaseOutcome, useAddToCart } from './usePurchases'

type Props = PurchaseOutcome & { disabled?: boolean; style?: StyleProp<ViewStyle> }

export const AddToCartButton = ({ disabled, style, ...outcome }: Props) => (
  <Button
    tx="common.addToBag"
    enableLoading
    disabled={disabled}
    onPress={useAddToCart(outcome)}
    style={style}
  />
)
