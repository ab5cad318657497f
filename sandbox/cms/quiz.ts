/*
 * Holds a whole style quiz as one constant record: steps in order, each with its questions and
 * their options, followed by the end screens, which differ by code. The options come from small
 * makers that are bound to one prompt each. Colors are read from the catalog, so a new catalog
 * color appears in the quiz by itself, while the brands are a list of their own here.
 */
import type { CmsRecord } from '../types.ts'
import { catalogColors } from '../world/goods.ts'

/**
 * Takes the prompt first and the choice later, so that each question gets its own maker.
 * `option('gender')('menswear', 'Menswear')` has the id 'gender-menswear'; the prefix would keep
 * two ids apart even if two questions offered the same value.
 */
const option = (prompt: string) => (value: string, label: string, image?: string) => ({
  id: `${prompt}-${value}`,
  value,
  label,
  image,
})

/**
 * Turns 'red' into 'Red' and leaves the rest alone. The text must not be empty, or there is no
 * first letter to raise and the call throws.
 */
const capitalized = (text: string) => text[0]!.toUpperCase() + text.slice(1)

/**
 * The prompt of each maker is the same word as the `stylePreference` of the question that uses it.
 * Keep the two alike when renaming one.
 */
const gender = option('gender')
const color = option('colors')
const brand = option('brands')
const style = option('styles')
const interest = option('additionalInterests')

/**
 * Each name serves as value and label alike, so it also lands in the id, spaces and all:
 * 'brands-Marlow Bay'.
 */
const kBrands = [
  'Acme',
  'Bolt',
  'Corda',
  "Levi's",
  'Maison Orly',
  'Foxglove',
  'Alder & Finch',
  'Marlow Bay',
  'Tidewater',
]

/**
 * The limit for brands is written three times: as `maximumSelected` and in the subtitles of both
 * the step and its question. Change them together.
 */
export const quizRecord: CmsRecord = {
  id: 'quiz',
  steps: [
    {
      id: 'quiz-gender',
      title: 'What are you shopping for?',
      subtitle: 'Pick the one that fits you best. You can change it at any time.',
      editingTitle: 'Shopping for',
      optional: false,
      questions: [
        {
          id: 'question-gender',
          title: 'What are you shopping for?',
          editingTitle: 'Shopping for',
          questionType: 'gallery_lg',
          multipleChoice: false,
          stylePreference: 'gender',
          options: [
            gender('womenswear', 'Womenswear', 'square-rose dress-red'),
            gender('menswear', 'Menswear', 'square-sky suit-navy'),
          ],
        },
      ],
    },
    {
      id: 'quiz-colors',
      title: 'Which colors do you love to wear?',
      subtitle: 'Choose as many as you like.',
      editingTitle: 'Colors',
      optional: false,
      questions: [
        {
          id: 'question-colors',
          title: 'Which colors do you love to wear?',
          editingTitle: 'Colors',
          questionType: 'palette',
          multipleChoice: true,
          stylePreference: 'colors',
          options: catalogColors.map((value) => color(value, capitalized(value))),
        },
      ],
    },
    {
      id: 'quiz-brands',
      title: 'Which brands feel like you?',
      subtitle: 'Choose up to three.',
      editingTitle: 'Brands',
      optional: false,
      questions: [
        {
          id: 'question-brands',
          title: 'Which brands feel like you?',
          subtitle: 'Choose up to three.',
          editingTitle: 'Brands',
          questionType: 'pills_md',
          multipleChoice: true,
          maximumSelected: 3,
          entityName: 'brands',
          stylePreference: 'brands',
          options: kBrands.map((name) => brand(name, name)),
        },
      ],
    },
    {
      id: 'quiz-styles',
      title: 'A little more about you',
      subtitle: 'Skip this if you would rather be surprised.',
      editingTitle: 'Styles and interests',
      optional: true,
      questions: [
        {
          id: 'question-styles',
          title: 'Your style is',
          editingTitle: 'Styles',
          questionType: 'pills_md',
          multipleChoice: true,
          stylePreference: 'styles',
          options: [
            style('classic', 'Classic'),
            style('casual', 'Casual'),
            style('minimal', 'Minimal'),
            style('romantic', 'Romantic'),
            style('sporty', 'Sporty'),
            style('bold', 'Bold'),
          ],
        },
        {
          id: 'question-interests',
          title: 'You also look for',
          editingTitle: 'Further interests',
          questionType: 'pills_md',
          multipleChoice: true,
          stylePreference: 'additionalInterests',
          options: [
            interest('shoes', 'Shoes'),
            interest('bags', 'Bags'),
            interest('jewelry', 'Jewelry'),
            interest('kids', 'Kids'),
            interest('home', 'Home'),
            interest('beauty', 'Beauty'),
          ],
        },
      ],
    },
  ],
  endScreens: [
    endScreen('HOME', 'Your style is set', 'From now on Home shows more of what you like.', 'Start Shopping'),
    endScreen(
      'DISCOVER',
      'Your feed is ready',
      'Discover is now filled with things in your style.',
      'See My Feed',
    ),
    endScreen('REWARDS', 'Thank you!', 'Your 100 points are on their way.', 'Back to Rewards'),
    endScreen('SHOPPING_PREFERENCES', 'All saved', 'Your preferences are up to date.', 'Done'),
    endScreen('GUEST', 'Your style is set', 'Sign in to keep it on all your devices.', 'Sign in or join now'),
  ],
}

/**
 * Must stay a function declaration: the record above calls it while the module loads, and a
 * `const` would not be ready by then. Only the id is in lower case, so SHOPPING_PREFERENCES gives
 * 'quiz-end-shopping_preferences' and keeps its code.
 */
function endScreen(code: string, title: string, subtitle: string, ctaText: string) {
  return { id: `quiz-end-${code.toLowerCase()}`, code, title, subtitle, ctaText, titleIcon: 'quiz-done' }
}
