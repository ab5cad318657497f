import { ScrollView, StyleSheet, View } from 'react-native'
import { Text, TopBar } from '@/components'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { spacing } from '@/theme'

const grades = ['withTags', 'likeNew', 'pristine', 'veryGood', 'good', 'fair'] as const

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.ProductCondition]: ModalProps
  }
}

/** What the conditions of pre-owned products mean, the best one first. */
const ProductCondition = ({ resolve }: ModalProps) => (
  <>
    <TopBar titleTx="conditionGuide.title" withSeparator onPressLeftIcon={() => resolve()} />
    <ScrollView tabIndex={0} contentContainerStyle={$conditionGuide.list}>
      {grades.map((grade) => (
        <View key={grade} style={$conditionGuide.grade}>
          <Text type="bodyMedium" center tx={`conditionGuide.${grade}.title`} />
          <Text center tx={`conditionGuide.${grade}.subtitle`} />
        </View>
      ))}
    </ScrollView>
  </>
)

export const ProductConditionModal = makeModal(ProductCondition)

const $conditionGuide = StyleSheet.create({
  list: { paddingTop: 40, paddingHorizontal: spacing.medium },
  grade: { marginBottom: 30 },
})
