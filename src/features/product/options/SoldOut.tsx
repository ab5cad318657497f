import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'

export const SoldOut = () => (
  <View accessibilityLiveRegion="polite" style={$soldOut.container}>
    <Text type="bodySmMedium" center uppercase tx="common.soldOut" style={$soldOut.text} />
    <Text type="bodySm" center tx="cartOptions.selectDifferent" style={$soldOut.text} />
  </View>
)

const $soldOut = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 48 },
  text: { color: colors.textError },
})
