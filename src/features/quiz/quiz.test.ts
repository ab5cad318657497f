/*
 * Checks the quiz logic without drawing anything: how a quiz becomes one set of steps for each
 * path, what is sent from it, how a press changes selections, and how stored answers are prepared
 * for editing. The cases share one small quiz of three steps, of which the second belongs to
 * menswear alone. Expected values are written in the form that is sent, through `entry`.
 */
import {
  type QuestionSelections,
  QuizGenderPaths,
  type QuizQuestionContent,
  QuizQuestionDisplay,
} from '@/types'
import { stylePreferences } from '@/utils/stylePreferences'
import { createEditablePreferences } from './editablePreferences'
import {
  createSingleStepPaths,
  createStylePreferencesData,
  initializeSteps,
  type PlayableQuiz,
  shownStepIndexes,
} from './quizPaths'
import { areQuestionSelectionsEqual, selectionsAfterPress } from './selections'

/**
 * Option `b` has an empty label on purpose: an answer text then has to fall back to the value.
 */
const question = (stylePreference: string, more?: Partial<QuizQuestionContent>): QuizQuestionContent => ({
  stylePreference,
  multipleChoice: true,
  selectionLimit: null,
  questionType: QuizQuestionDisplay.PILLS_MD,
  entityName: '',
  options: [
    { value: 'a', label: 'Apple', imageUrl: '' },
    { value: 'b', label: '', imageUrl: '' },
  ],
  ...more,
})
const step = (...questions: QuizQuestionContent[]) => ({ questions, optional: false, editingTitle: null })

/**
 * The index of a step matters to the cases below: 0 is the gender step, 1 is empty for womenswear,
 * and 2 holds two questions open to both paths, one of them without an editing title.
 */
const quiz: PlayableQuiz = {
  steps: [
    step(question('gender')),
    step(question('ties', { exclusiveToPath: QuizGenderPaths.MENSWEAR })),
    step(question('untitled'), question('titled', { editingTitle: 'Titled' })),
  ],
  endScreens: {},
  imageUrls: [],
}

/**
 * Turns flags into the list form of a stored or sent answer, so `{ b: true }` becomes one value
 * with `optionId` `b` and `selected` true.
 */
const entry = (promptId: string, flags: Record<string, boolean>) => ({
  promptId,
  values: Object.entries(flags).map(([optionId, selected]) => ({ optionId, selected })),
})

test('a path asks and sends its own questions alone', () => {
  const { menswear, womenswear } = initializeSteps(quiz)
  // Step 1 keeps its place in the womenswear path, but without questions, so it is neither shown
  // nor sent. Indexes are not closed up: step 2 stays 2.
  expect(shownStepIndexes(menswear)).toEqual([0, 1, 2])
  expect(shownStepIndexes(womenswear)).toEqual([0, 2])
  // The first step starts with no flags at all, hence the empty `gender` entry, while later steps
  // start with a false flag for each option.
  expect(createStylePreferencesData(womenswear)).toEqual([
    entry('gender', {}),
    entry('untitled', { a: false, b: false }),
    entry('titled', { a: false, b: false }),
  ])
})

test('an edit sends its step, also the question to which nothing was stored', () => {
  // Stored selections are taken over as they are, so `a` is not added to `untitled`. Only
  // `titled`, which has nothing stored, gets its full set of false flags.
  const { menswear } = createSingleStepPaths(quiz, 2, { untitled: { b: true }, titled: undefined })
  expect(createStylePreferencesData(menswear)).toEqual([
    entry('untitled', { b: true }),
    entry('titled', { a: false, b: false }),
  ])
})

// Each press starts from `a` marked and `b` not. A limit of 0 counts as no limit, like null. At a
// limit of 1 a press on `b` yields undefined, while a press on `a` is let through because it only
// takes a mark away.
test.each([
  { name: 'moves a single choice', multipleChoice: false, limit: null, press: 'b', after: { b: true } },
  { name: 'keeps a single choice', multipleChoice: false, limit: null, press: 'a', after: { a: true } },
  { name: 'adds without a limit', multipleChoice: true, limit: 0, press: 'b', after: { a: true, b: true } },
  { name: 'is refused at the limit', multipleChoice: true, limit: 1, press: 'b', after: undefined },
  { name: 'unmarks at the limit', multipleChoice: true, limit: 1, press: 'a', after: { a: false, b: false } },
])('a press $name', ({ multipleChoice, limit, press, after }) => {
  const rules = { multipleChoice, selectionLimit: limit }
  expect(selectionsAfterPress(rules, { a: true, b: false }, press)).toEqual(after)
})

// A missing flag and a false one differ only if the flag was stored: a new false flag changes
// nothing, but a stored false flag that has vanished counts as a change.
test.each<{ name: string; now: QuestionSelections; before?: QuestionSelections; isEqual: boolean }>([
  { name: 'nothing marked where nothing was', now: { a: false }, before: undefined, isEqual: true },
  { name: 'a first answer', now: { a: true }, before: undefined, isEqual: false },
  { name: 'an option that was not stored', now: { a: true, b: true }, before: { a: true }, isEqual: false },
  { name: 'marked and unmarked again', now: { a: true, b: false }, before: { a: true }, isEqual: true },
  { name: 'an answer taken back', now: { a: false }, before: { a: true }, isEqual: false },
  { name: 'a stored flag that is gone', now: { a: true }, before: { a: true, b: false }, isEqual: false },
])('selections are compared: $name', ({ now, before, isEqual }) => {
  expect(areQuestionSelectionsEqual({ q: now }, { q: before })).toBe(isEqual)
})

// The text follows the order of the quiz's options, not that of the stored flags, so `b` before
// `a` still reads "Apple, b". When `titled` has no marked option, its value and title both drop
// out; the one title left is empty, so the whole list of titles becomes empty.
test.each([
  { titled: { a: true }, expected: { values: ['Apple, b', 'Apple'], titles: ['', 'Titled'] } },
  { titled: { a: false }, expected: { values: ['Apple, b'], titles: [] } },
])('each answer stands under its own title: $expected.titles', ({ titled, expected }) => {
  const stored = stylePreferences([entry('untitled', { b: true, a: true }), entry('titled', titled)])
  expect(createEditablePreferences(quiz, stored)[2]?.preferenceValues).toEqual(expected)
})

test('answers that the quiz no longer offers are not there to be edited', () => {
  const stored = stylePreferences([
    entry('untitled', { gone: true, a: true }),
    entry('titled', { gone: true }),
  ])
  // The result does have a `titled` key, set to undefined because none of its stored options is
  // offered. `toEqual` treats such a key as absent.
  expect(createEditablePreferences(quiz, stored)[2]?.preferences).toEqual({ untitled: { a: true } })
})
