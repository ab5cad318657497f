import { StyleSheet } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { spacing } from '@/theme/layout'
import { textStyle } from '@/theme/typography'

type Props = { onPress: () => void; disabled?: boolean }

export const ClearButton = ({ onPress, disabled }: Props) => (
  <Touchable
    accessibilityLabel={translate('filter.clear')}
    disabled={disabled}
    hitSlop="auto"
    onPress={onPress}
    style={$clearButton.button}
  >
    <Text type="bodySmMedium" tx="filter.clear" style={disabled && textStyle.inactive} />
  </Touchable>
)

const $clearButton = StyleSheet.create({
  button: { alignSelf: 'center', paddingHorizontal: spacing.medium },
})
