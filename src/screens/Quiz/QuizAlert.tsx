import { StyleSheet, View } from 'react-native'
import { Text, Touchable } from '@/components'
import { colors, spacing } from '@/theme'

export const QuizAlert = ({ message, onPress }: { message: string; onPress: () => void }) => (
  <View style={$quizAlert.container}>
    <Text announced type="bodySm" center text={message} style={$quizAlert.message} />
    <Touchable hitSlop="auto" onPress={onPress}>
      <Text type="bodySmMedium" uppercase tx="quiz.gotIt" />
    </Touchable>
  </View>
)

const $quizAlert = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.small,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundBox,
  },
  message: { flex: 1 },
})
