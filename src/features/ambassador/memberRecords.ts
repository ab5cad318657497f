import type { Member } from '@/services/ambassador'
import { useCustomerRecord, writeCustomerRecord } from '@/store/customerRecords'
import { selectAccount } from '@/store/selectors'
import { appStore, useAppSelector } from '@/store/store'
import type { RecordKey, RecordOptions } from '@/utils/results'

// What the ambassador service has of the signed-in customer, each subject a record of its own.

const keyOf = <T>(subject: RecordKey<T>): RecordKey<T> => ['ambassador', ...subject]

export function requireMember(customer?: Member): Member {
  if (!customer) throw new Error('Nobody is signed in')
  return customer
}

/** As `useRecord`. */
export function useMemberRecord<T>(
  subject: RecordKey<T>,
  request: (member: Member) => Promise<T>,
  options?: RecordOptions,
) {
  const customer = useAppSelector(selectAccount)
  return useCustomerRecord(keyOf(subject), async () => request(requireMember(customer)), options)
}

/** As `writeRecord`. */
export async function writeMemberRecord<T, Answer>(
  subject: RecordKey<T>,
  request: (member: Member) => Promise<Answer>,
  take: (held: T | undefined, answer: Answer) => T | undefined,
): Promise<Answer> {
  const member = requireMember(selectAccount(appStore.getState()))
  return writeCustomerRecord(keyOf(subject), () => request(member), take)
}
