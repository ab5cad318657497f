/*
 * Turns the quiz record into steps with their questions and options, end screens keyed by code,
 * and one flat list of the pictures used. quizPage works from the top down through quizStep,
 * quizQuestion and quizQuestionOption, then gathers the picture addresses from the finished
 * options.
 */
import {
  isValueOf,
  PartnerTypes,
  type QuizContent,
  type QuizEndScreen,
  type QuizOption,
  type QuizQuestionContent,
  type QuizStepContent,
} from '@/types'
import type { QuizQuery } from '../sdk/generated/graphql'
import { given } from './cards'

type QuizRecord = NonNullable<QuizQuery['quiz']>
type StepRecord = NonNullable<QuizRecord['steps']>[number]
type QuestionRecord = NonNullable<StepRecord['questions']>[number]
type OptionRecord = NonNullable<QuestionRecord['options']>[number]
type EndScreenRecord = NonNullable<QuizRecord['endScreens']>[number]

const { QuizGenderPaths, QuizQuestionDisplay } = PartnerTypes

/**
 * An option without a picture gets an empty imageUrl; quizPage relies on that when it filters the
 * addresses.
 */
export const quizQuestionOption = ({ image, label, value }: OptionRecord): QuizOption => ({
  imageUrl: image?.url ?? '',
  label: label ?? '',
  value: value ?? '',
})

/**
 * The two fields with a fixed set of values are checked, since the CMS sends plain values. An
 * unknown questionType falls back to GALLERY_MD, and an unknown exclusiveToPath becomes undefined.
 */
export function quizQuestion(question: QuestionRecord): QuizQuestionContent {
  const { exclusiveToPath, questionType } = question
  return {
    multipleChoice: Boolean(question.multipleChoice),
    selectionLimit: question.maximumSelected,
    title: given(question.title),
    subtitle: given(question.subtitle),
    questionType: isValueOf(QuizQuestionDisplay, questionType)
      ? questionType
      : QuizQuestionDisplay.GALLERY_MD,
    options: (question.options ?? []).map(quizQuestionOption),
    editingTitle: given(question.editingTitle),
    entityName: question.entityName ?? '',
    exclusiveToPath: isValueOf(QuizGenderPaths, exclusiveToPath) ? exclusiveToPath : undefined,
    stylePreference: question.stylePreference ?? '',
  }
}

const quizStep = (step: StepRecord): QuizStepContent => ({
  subtitle: given(step.subtitle),
  title: given(step.title),
  optional: Boolean(step.optional),
  questions: (step.questions ?? []).map(quizQuestion),
  editingTitle: step.editingTitle,
})

export const endScreen = (record: EndScreenRecord): QuizEndScreen => ({
  code: record.code ?? '',
  title: record.title ?? '',
  subtitle: given(record.subtitle),
  ctaText: given(record.ctaText),
  titleIconUrl: given(record.titleIcon?.url),
})

/**
 * Without a quiz the steps are undefined, and the end screens and pictures are empty. End screens
 * without a code are dropped because the code is their key; of two with the same code the later
 * one stands. Options with the pictures 'a', '', 'a' and 'b' give the imageUrls 'a' and 'b'.
 */
export function quizPage({ quiz }: QuizQuery): QuizContent {
  const steps = quiz?.steps?.map(quizStep)
  const options = steps?.flatMap(({ questions }) => questions).flatMap((question) => question.options) ?? []
  const endScreens = (quiz?.endScreens ?? []).map(endScreen).filter(({ code }) => code)
  return {
    steps,
    endScreens: Object.fromEntries(endScreens.map((screen) => [screen.code, screen])),
    imageUrls: [...new Set(options.map(({ imageUrl }) => imageUrl).filter(Boolean))],
  }
}
