import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { WriteFailure } from '@/components'
import {
  areQuestionSelectionsEqual,
  isAnySelected,
  type QuizPathStep,
  type StepSelections,
} from '@/features/quiz'
import { translate } from '@/i18n'
import { colors, spacing, utilityStyles } from '@/theme'
import type { QuestionSelections } from '@/types'
import { QuizAlert } from './QuizAlert'
import { QuizStepButton } from './QuizStepButton'
import { QuizHeading, QuizQuestion } from './questions'

type Props = {
  step: QuizPathStep
  saveSelections: (selections: QuestionSelections, promptId: string) => void
  onSubmitStep: () => void
  isEditing: boolean
  loading: boolean
  /** The answers could not be saved. */
  hasFailed: boolean
  initialEditQuestions?: StepSelections
}

export function QuizStep({
  step: { cmsStep, questions },
  saveSelections,
  onSubmitStep,
  isEditing,
  loading,
  hasFailed,
  initialEditQuestions = {},
}: Props) {
  const [limitMessage, setLimitMessage] = useState<string>()
  const hasSeveral = cmsStep.questions.length > 1
  const isAnswered = isAnySelected(questions)
  const isUnchanged = isEditing && areQuestionSelectionsEqual(questions, initialEditQuestions)
  const header = <QuizHeading title={cmsStep.title} subtitle={cmsStep.subtitle} />

  const onOptionsChosen = (promptId: string, selections: QuestionSelections) => {
    saveSelections(selections, promptId)
    setLimitMessage(undefined)
  }

  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={utilityStyles.flex}
        contentContainerStyle={$quizStep.content}
      >
        {hasSeveral && header}
        <View style={$quizStep.questions}>
          {cmsStep.questions.map((question) => (
            <QuizQuestion
              key={question.stylePreference}
              question={question}
              stepQuestionData={questions[question.stylePreference]}
              HeaderComponent={hasSeveral ? undefined : header}
              onOptionsChosen={onOptionsChosen}
              onLimitExceeded={(limit, name) =>
                setLimitMessage(translate('quiz.limitReached', { limit, name }))
              }
            />
          ))}
        </View>
      </ScrollView>
      <View style={$quizStep.footer}>
        {limitMessage ? (
          <QuizAlert message={limitMessage} onPress={() => setLimitMessage(undefined)} />
        ) : null}
        {hasFailed && <WriteFailure />}
        <QuizStepButton
          action={isEditing ? 'save' : cmsStep.optional && !isAnswered ? 'skip' : 'next'}
          disabled={isUnchanged || (!cmsStep.optional && !isAnswered)}
          loading={loading}
          onPress={onSubmitStep}
        />
      </View>
    </>
  )
}

const $quizStep = StyleSheet.create({
  content: { gap: spacing.large, paddingVertical: spacing.large, paddingHorizontal: spacing.medium },
  questions: { gap: spacing.extraLarge },
  footer: {
    gap: spacing.extraSmall,
    padding: spacing.medium,
    borderTopWidth: 1,
    borderTopColor: colors.separatorPrimary,
  },
})
