import type { ReactElement } from 'react'
import { View } from 'react-native'
import { markedOptions, selectionsAfterPress } from '@/features/quiz'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme'
import { type QuestionSelections, type QuizQuestionContent, QuizQuestionDisplay } from '@/types'
import { kColorCards, kLargeCards, kSmallCards } from './cardSize'
import { QuizCardGrid } from './QuizCardGrid'
import { QuizHeading } from './QuizHeading'
import { QuizPillGrid } from './QuizPillGrid'
import { QuizColorCard, QuizLgCard, QuizSmCard } from './quizCards'

const kLayouts = {
  [QuizQuestionDisplay.GALLERY_LG]: { Card: QuizLgCard, measures: kLargeCards },
  [QuizQuestionDisplay.GALLERY_MD]: { Card: QuizLgCard, measures: kLargeCards },
  [QuizQuestionDisplay.GALLERY_SM]: { Card: QuizSmCard, measures: kSmallCards },
  [QuizQuestionDisplay.PALETTE]: { Card: QuizColorCard, measures: kColorCards },
  [QuizQuestionDisplay.PILLS_SM]: { size: 'sm' },
  [QuizQuestionDisplay.PILLS_MD]: { size: 'md' },
} as const

/** Brings a single row of cards towards the middle of the screen, where there is room for that. */
const kGapAboveOneRow = 89
const kLeastHeightForGap = 700

type Props = {
  question: QuizQuestionContent
  stepQuestionData?: QuestionSelections
  /** The heading of the step, given to its only question. Pills show their own instead. */
  HeaderComponent?: ReactElement
  onOptionsChosen: (promptId: string, selections: QuestionSelections) => void
  onLimitExceeded: (limit: number, entityName: string) => void
}

export function QuizQuestion({
  question,
  stepQuestionData,
  HeaderComponent,
  onOptionsChosen,
  onLimitExceeded,
}: Props) {
  const { title, subtitle, options } = question
  const layout = kLayouts[question.questionType]
  const hasRoom = useAppSize().height >= kLeastHeightForGap
  const marked = markedOptions(stepQuestionData)

  const onPressQuestionCard = (optionId: string) => {
    const selections = selectionsAfterPress(question, stepQuestionData, optionId)
    if (selections) onOptionsChosen(question.stylePreference, selections)
    else onLimitExceeded(question.selectionLimit ?? 0, question.entityName)
  }
  const choice = {
    options,
    checkSelected: (optionId: string) => marked.includes(optionId),
    onPress: onPressQuestionCard,
  }

  const ownHeading = (
    <QuizHeading title={title} subtitle={subtitle} level={HeaderComponent ? 'step' : 'question'} />
  )
  const gap = HeaderComponent ? spacing.large : spacing.medium
  if ('size' in layout) {
    return (
      <View style={{ gap }}>
        {ownHeading}
        <QuizPillGrid {...layout} {...choice} />
      </View>
    )
  }
  return (
    <View style={{ gap: HeaderComponent && hasRoom && options.length <= 2 ? kGapAboveOneRow : gap }}>
      {HeaderComponent ?? ownHeading}
      <QuizCardGrid {...layout} {...choice} />
    </View>
  )
}
