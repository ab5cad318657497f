/*
 * Turns the content of a quiz into steps that hold answers, once for each gender path, and turns
 * answered steps back into the entries that are sent. A whole run starts from `initializeSteps`,
 * an edit from `createSingleStepPaths`; both end in `createStylePreferencesData`. Steps are keyed
 * by their index in the quiz throughout, so a step without questions on a path still holds its
 * place and is merely not shown.
 */
import {
  isValueOf,
  type QuizContent,
  QuizGenderPaths,
  type QuizQuestionContent,
  type QuizStepContent,
  type StylePreferenceEntry,
} from '@/types'
import type { QuizPath, QuizPathStep, QuizPaths, StepSelections } from './types'

/** A quiz that can be taken */
export type PlayableQuiz = QuizContent & { steps: [QuizStepContent, ...QuizStepContent[]] }

export const kGenderPrompt = 'gender'
export const kGenderPathsValues = Object.values(QuizGenderPaths)
/** For an edit of preferences that name no path */
export const kFallbackPath = QuizGenderPaths.MENSWEAR

/**
 * Only the first step is looked at: a quiz whose first step is empty is not playable, whatever
 * follows.
 */
export const isPlayable = (quiz?: QuizContent): quiz is PlayableQuiz =>
  Boolean(quiz?.steps?.[0]?.questions.length)

/**
 * Any option that is not itself a path value gives undefined, so no path is chosen by it.
 */
export const mapGenderOptionToPath = (optionId?: string) =>
  isValueOf(QuizGenderPaths, optionId) ? optionId : undefined

/**
 * Without a path only the questions open to everyone remain, since no exclusive one equals
 * undefined.
 */
export const questionsOnPath = ({ questions }: QuizStepContent, path?: QuizGenderPaths) =>
  questions.filter(({ exclusiveToPath }) => !exclusiveToPath || exclusiveToPath === path)

/**
 * Only the first question gets an entry, and it begins without flags. The content is not filtered
 * by path, because the path is not known until this step is answered.
 */
export const createFirstStep = ({ steps: [cmsStep] }: PlayableQuiz): QuizPathStep => ({
  cmsStep,
  questions: { [cmsStep.questions[0]?.stylePreference ?? kGenderPrompt]: {} },
})

const unanswered = ({ options }: QuizQuestionContent) =>
  Object.fromEntries(options.map(({ value }) => [value, false]))

/**
 * `stored` is read by prompt id, so answers to questions outside this path are left behind. An
 * empty object counts as stored and is kept; only null or undefined falls back to false flags.
 */
function createStep(step: QuizStepContent, path: QuizGenderPaths, stored?: StepSelections): QuizPathStep {
  const questions = questionsOnPath(step, path)
  return {
    cmsStep: { ...step, questions },
    questions: Object.fromEntries(
      questions.map((question) => [
        question.stylePreference,
        stored?.[question.stylePreference] ?? unanswered(question),
      ]),
    ),
  }
}

/** All steps but the first, unanswered. */
export const convertCmsStepsToQuizPath = ({ steps }: PlayableQuiz, path: QuizGenderPaths): QuizPath =>
  Object.fromEntries(steps.slice(1).map((step, position) => [position + 1, createStep(step, path)]))

/**
 * `Object.fromEntries` loses the key type, so the cast restores it; it holds because the keys are
 * the path values themselves.
 */
const forBothPaths = (create: (path: QuizGenderPaths) => QuizPath) =>
  Object.fromEntries(kGenderPathsValues.map((path) => [path, create(path)])) as QuizPaths

/**
 * Keys that are whole numbers are enumerated in ascending order, so later reads with
 * `Object.entries` and `Object.values` meet the steps in quiz order.
 */
export const initializeSteps = (quiz: PlayableQuiz) =>
  forBothPaths((path) => ({ 0: createFirstStep(quiz), ...convertCmsStepsToQuizPath(quiz, path) }))

/** A question to which nothing is stored begins unanswered. */
export function createStepFromEditQuestions(
  { steps }: PlayableQuiz,
  index: number,
  stored: StepSelections | undefined,
  path: QuizGenderPaths,
) {
  // An index outside the quiz gives undefined here, and `createSingleStepPaths` turns that into an
  // empty path: index 3 of three steps leaves nothing to show or send.
  const step = steps[index]
  return step && createStep(step, path, stored)
}

export const createSingleStepPaths = (quiz: PlayableQuiz, index: number, stored?: StepSelections) =>
  forBothPaths((path) => {
    const step = createStepFromEditQuestions(quiz, index, stored, path)
    return step ? { [index]: step } : {}
  })

/** The indexes of the steps that ask something, in their order. */
export const shownStepIndexes = (path: QuizPath) =>
  Object.entries(path)
    .filter(([, { cmsStep }]) => cmsStep.questions.length > 0)
    .map(([index]) => Number(index))

/**
 * Each question in the path yields an entry, answered or not. Undefined selections are sent as an
 * empty list of values, and a step without questions adds nothing.
 */
export const createStylePreferencesData = (path: QuizPath): StylePreferenceEntry[] =>
  Object.values(path).flatMap(({ questions }) =>
    Object.entries(questions).map(([promptId, selections = {}]) => ({
      promptId,
      values: Object.entries(selections).map(([optionId, selected]) => ({ optionId, selected })),
    })),
  )
