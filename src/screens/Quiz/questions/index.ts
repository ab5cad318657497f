export { kCardGap, kLargeCards, useCardSize } from './cardSize'
export { QuizHeading } from './QuizHeading'
export { QuizQuestion } from './QuizQuestion'
