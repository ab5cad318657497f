import { shopifyDataSource } from '@/services/shopify'
import type { StylePreferenceEntry } from '@/types'
import { ContainerKeys, getStorageItem, queueStorageChange, setStorageItem } from '@/utils/containers'

// Answers to the style quiz are kept here until they can reach the account to which they belong.

type Answers = StylePreferenceEntry[]
/** Of a member who could not be read: the address of their sign-in is all that tells who it is. */
type MembersAnswers = { email?: string; entries: Answers }
type UnsentAnswers = {
  entries: Answers
  /** Given by the member, not by a guest before the sign-in */
  isOwn: boolean
}

const { QuizResult, MemberQuizResult, UnsentQuizResults } = ContainerKeys
const { persistentStorage } = shopifyDataSource

const inTurn = <T>(work: () => Promise<T>) => queueStorageChange(QuizResult, work)

export const readGuestAnswers = async () => (await getStorageItem<Answers>(QuizResult)) ?? []

async function readMembersAnswers() {
  const members = await getStorageItem<MembersAnswers>(MemberQuizResult)
  return members && members.email === (await persistentStorage.getEmail()) ? members.entries : undefined
}

/** By the id of the customer */
const readUnsent = async () =>
  (await getStorageItem<Record<string, UnsentAnswers | undefined>>(UnsentQuizResults)) ?? {}

/** For answers of a shopper of whom no customer is known. */
export const keepAnswers = (entries: Answers) =>
  inTurn(async () => {
    if (!(await persistentStorage.getToken())) return setStorageItem(QuizResult, entries)
    return setStorageItem(MemberQuizResult, { email: await persistentStorage.getEmail(), entries })
  })

/** What a guest has answered belongs to the first customer who signs in after them, and to no other. */
export const claimAnswers = (customerId: string) =>
  inTurn(async () => {
    const own = await readMembersAnswers()
    const entries = own ?? (await readGuestAnswers())
    if (entries.length === 0) return
    const unsent = { ...(await readUnsent()), [customerId]: { entries, isOwn: own !== undefined } }
    if (!(await setStorageItem(UnsentQuizResults, unsent))) return
    await setStorageItem(QuizResult, [])
    if (own) await setStorageItem(MemberQuizResult)
  })

export const findUnsentAnswers = (customerId: string) => inTurn(async () => (await readUnsent())[customerId])

export const forgetUnsentAnswers = (customerId: string) =>
  inTurn(async () => {
    const { [customerId]: sent, ...others } = await readUnsent()
    if (sent) await setStorageItem(UnsentQuizResults, others)
  })
