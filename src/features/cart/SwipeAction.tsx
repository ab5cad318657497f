import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { $productListItem, swipeActionStyles } from './styles'

export enum SwipeActionType {
  Primary = 'primary',
  Destructive = 'destructive',
}

type SwipeActionProps = {
  title: string
  onPress?: () => unknown
  disabled?: boolean
  type?: SwipeActionType
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** What a swipe uncovers at the side of a row. */
export function SwipeAction({
  title,
  onPress,
  disabled,
  type = SwipeActionType.Primary,
  style,
  titleStyle,
}: SwipeActionProps) {
  const isDestructive = type === SwipeActionType.Destructive
  return (
    <View style={[swipeActionStyles.box, isDestructive && swipeActionStyles.destructiveBox, style]}>
      <Touchable disabled={disabled} onPress={() => onPress?.()} style={swipeActionStyles.button}>
        <Text
          type="bodySm"
          center
          text={title}
          style={[isDestructive && swipeActionStyles.destructiveTitle, titleStyle]}
        />
      </Touchable>
    </View>
  )
}

type Props = { disableRemove?: boolean; onItemRemove?: () => unknown; style?: StyleProp<ViewStyle> }

export const ProductListSwipeAction = ({ disableRemove, onItemRemove, style }: Props) => (
  <View style={[$productListItem.swipeAction, style]}>
    <SwipeAction
      title={translate('cart.delete')}
      type={SwipeActionType.Destructive}
      disabled={disableRemove}
      onPress={onItemRemove}
    />
  </View>
)
