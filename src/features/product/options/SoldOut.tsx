import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { ProductOptionsContext } from '@/store/productOptions'
import { colors } from '@/theme/colors'

export function SoldOut() {
  const { product } = use(ProductOptionsContext)
  const hasChoice = product?.options?.some(({ values }) => values.length > 1)
  return (
    <View style={$soldOut.container}>
      <Text announced type="bodySmMedium" center uppercase tx="common.soldOut" style={$soldOut.text} />
      {hasChoice && (
        <Text announced type="bodySm" center tx="cartOptions.selectDifferent" style={$soldOut.text} />
      )}
    </View>
  )
}

const $soldOut = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 48 },
  text: { color: colors.textError },
})
