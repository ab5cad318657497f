import { StyleSheet, View } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme'
import { kCardGap, kLargeCards, useCardSize } from './questions'

export function QuizGhost() {
  const { width, height } = useAppSize()
  const titleWidth = (width * 2) / 3
  const cardSize = useCardSize(kLargeCards)
  return (
    <Ghost height={height} containerStyle={$quizGhost.container}>
      <GhostChild height={32} width={titleWidth} containerStyle={$quizGhost.title} />
      <GhostChild height={20} width={titleWidth - 36} />
      <View style={$quizGhost.cards}>
        <GhostChild height={cardSize} width={cardSize} />
        <GhostChild height={cardSize} width={cardSize} />
      </View>
    </Ghost>
  )
}

const $quizGhost = StyleSheet.create({
  container: { alignItems: 'center' },
  title: { marginTop: spacing.large, marginBottom: spacing.medium },
  cards: { flexDirection: 'row', gap: kCardGap, marginTop: 100 },
})
