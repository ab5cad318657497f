import { Image, type StyleProp, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { FloatingTitle, textInputStyles, useFieldHeight } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { iconRegistry } from '@/theme/generated/pictures'
import { $addressForm } from './styles'

type Props = {
  title: string
  value: string
  error?: string
  accessibilityLabel?: string
  /** Without it the box only shows its value. */
  onPress?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

/** Looks like a text field, for a value that is chosen. */
export function AddressFormPickerInput({
  title,
  value,
  error,
  accessibilityLabel,
  onPress,
  containerStyle,
}: Props) {
  const height = useFieldHeight()
  const box = (
    <>
      <View style={$addressForm.pickerTitle}>
        <FloatingTitle
          aria-hidden
          text={`${title}*`}
          floating={value !== ''}
          style={!!error && textInputStyles.errorText}
        />
      </View>
      <View
        style={[
          textInputStyles.input,
          { height },
          $addressForm.picker,
          !!error && textInputStyles.errorBorder,
        ]}
      >
        <Text numberOfLines={1} text={value} />
        {onPress && <Image source={iconRegistry.arrowDown} />}
      </View>
    </>
  )
  return (
    <View style={containerStyle}>
      {onPress ? (
        <Touchable accessibilityLabel={value ? accessibilityLabel : title} onPress={onPress}>
          {box}
        </Touchable>
      ) : (
        box
      )}
      {error ? (
        <View style={textInputStyles.errorRow}>
          <Text announced type="captionSm" text={error} style={textInputStyles.errorText} />
        </View>
      ) : null}
    </View>
  )
}
