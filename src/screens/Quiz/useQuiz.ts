import { useState } from 'react'
import {
  createFirstStep,
  createSingleStepPaths,
  initializeSteps,
  kFallbackPath,
  kGenderPrompt,
  mapGenderOptionToPath,
  markedOptions,
  type PlayableQuiz,
  type QuizPath,
  type StepSelections,
  shownStepIndexes,
} from '@/features/quiz'
import type { QuestionSelections, QuizGenderPaths } from '@/types'

/** Where the shopper stands in one run of the quiz, and what they have answered. */
export function useQuiz(
  quiz: PlayableQuiz,
  editStepIndex = 0,
  editQuestions?: StepSelections,
  storedPath: QuizGenderPaths = kFallbackPath,
) {
  const isEditing = editStepIndex > 0
  const [paths, setPaths] = useState(() =>
    isEditing ? createSingleStepPaths(quiz, editStepIndex, editQuestions) : initializeSteps(quiz),
  )
  const [selectedPath, setSelectedPath] = useState(isEditing ? storedPath : undefined)
  const [currentStepIdx, setCurrentStepIdx] = useState(editStepIndex)

  const currentPath: QuizPath = selectedPath ? paths[selectedPath] : { 0: createFirstStep(quiz) }
  const shown = shownStepIndexes(currentPath)

  const saveSelections = (selections: QuestionSelections, promptId: string) => {
    const choosesPath = currentStepIdx === 0 && promptId === kGenderPrompt
    const path = choosesPath ? mapGenderOptionToPath(markedOptions(selections)[0]) : selectedPath
    setSelectedPath(path)
    const step = path && paths[path][currentStepIdx]
    if (!path || !step) return
    const answered = { ...step, questions: { ...step.questions, [promptId]: selections } }
    setPaths({ ...paths, [path]: { ...paths[path], [currentStepIdx]: answered } })
  }

  return {
    isEditing,
    currentPath,
    currentStepIdx,
    setCurrentStepIdx,
    /** Absent on the first step that is shown */
    previousStepIdx: shown.findLast((index) => index < currentStepIdx),
    /** Absent on the last step that is shown */
    nextStepIdx: shown.find((index) => index > currentStepIdx),
    stepsLength: quiz.steps.length,
    saveSelections,
  }
}
