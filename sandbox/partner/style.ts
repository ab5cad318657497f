/*
 * Reads and stores a customer's style quiz answers. POST replaces the whole list and credits the
 * quiz, while PATCH merges by promptId and credits nothing.
 */
import { requireBody } from '../check.ts'
import type { Routes } from '../routes.ts'
import { customerOf } from './customers.ts'
import { earn } from './rewards.ts'

const kPath = '/personalization/v1/users/:userId/style-preferences'
const kEntries = [{ promptId: 'text', values: [{ optionId: 'text', selected: 'boolean' }] }] as const

/** The answers of the style quiz. */
export const styleRoutes: Routes = {
  [`GET ${kPath}`]: (_, sandbox, { userId = '' }) => ({ body: customerOf(sandbox, userId).style }),

  [`POST ${kPath}`]({ body }, sandbox, { userId = '' }) {
    requireBody(body, kEntries)
    const customer = customerOf(sandbox, userId)
    customer.style = body
    // An empty list clears the answers and does not count as a completed quiz.
    if (body.length > 0) earn(customer, 'complete_style_quiz')
    return { body: customer.style }
  },

  [`PATCH ${kPath}`]({ body }, sandbox, { userId = '' }) {
    requireBody(body, kEntries)
    const customer = customerOf(sandbox, userId)
    const changed = new Map(body.map((entry: { promptId: string }) => [entry.promptId, entry]))
    // Answers already there keep their place: with A and B stored, sending a new B and C gives A,
    // the new B, C. A replaced answer is exchanged whole, not merged option by option.
    const known = customer.style.map((entry) => changed.get(entry.promptId) ?? entry)
    const added = body.filter(
      ({ promptId }: { promptId: string }) => !known.some((entry) => entry.promptId === promptId),
    )
    customer.style = [...known, ...added]
    return { body: customer.style }
  },
}
