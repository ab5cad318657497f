import { translate } from '@/i18n'

/** `position`: percent of the bar's width. */
export type Goal = { title: string; points: number; position?: number }
export type PlacedGoal = Required<Goal>

const kStep = 500
const kMostSteps = 4
const kPointsPerDollar = 50

/** The stretch of the reward ladder that a balance is shown on: two steps, each with a goal at its end. */
export function getMeterWindow(balance: number) {
  const first = Math.min(Math.max(Math.floor(balance / kStep), 0), kMostSteps - 2)
  const goals = [first + 1, first + 2].map((step) => ({
    points: step * kStep,
    title: translate('rewardsStatus.pointGoal', { dollars: (step * kStep) / kPointsPerDollar }),
  }))
  return { min: first * kStep, max: (first + 2) * kStep, goals }
}

/** A goal without a position of its own stands where its points are; one beyond the bar is left out. */
export const placeGoals = (goals: Goal[], min: number, max: number): PlacedGoal[] =>
  goals.flatMap(({ position, ...goal }) => {
    if (position !== undefined && inclusiveInRange(position, 0, 100)) return { ...goal, position }
    if (!inclusiveInRange(goal.points, min, max)) return []
    return { ...goal, position: Math.ceil(((goal.points - min) / (max - min)) * 100) }
  })

const inclusiveInRange = (value: number, min: number, max: number) => value >= min && value <= max
