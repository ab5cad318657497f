import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/theme'
import { type CardMeasures, kCardGap, useCardSize } from './cardSize'
import type { ChoiceProps, QuizCardProps } from './types'

type Props = ChoiceProps & { Card: ComponentType<QuizCardProps>; measures: CardMeasures }

export function QuizCardGrid({ Card, measures, options, checkSelected, onPress }: Props) {
  const size = useCardSize(measures)
  const width = measures.columns * (size + kCardGap) - kCardGap
  return (
    // One point to spare: a phone rounds each card to its pixels, and the last one would wrap.
    <View style={[$quizCardGrid, { width: width + 1 }]}>
      {options.map((item) => (
        <View key={item.value} style={{ width: size }}>
          <Card item={item} selected={checkSelected(item.value)} onPress={onPress} />
        </View>
      ))}
    </View>
  )
}

const { $quizCardGrid } = StyleSheet.create({
  $quizCardGrid: {
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: kCardGap,
    rowGap: spacing.medium,
  },
})
