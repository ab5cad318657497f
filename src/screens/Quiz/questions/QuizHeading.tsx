import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { spacing } from '@/theme'

type Props = {
  title?: string
  subtitle?: string
  /** A question among others stands under the heading of their step. */
  level?: 'step' | 'question'
}

const kTextTypes = {
  step: { title: 'h3SemiBold', subtitle: 'body' },
  question: { title: 'bodyMedium', subtitle: 'bodySm' },
} as const

export function QuizHeading({ title, subtitle, level = 'step' }: Props) {
  const types = kTextTypes[level]
  return (
    <View style={$quizHeading.container}>
      {title ? (
        <Text type={types.title} center accessibilityRole="header" text={title} style={$quizHeading.title} />
      ) : null}
      {subtitle ? <Text type={types.subtitle} center secondary text={subtitle} /> : null}
    </View>
  )
}

const $quizHeading = StyleSheet.create({
  container: { alignItems: 'center', gap: spacing.extraSmall },
  title: { maxWidth: 280 },
})
