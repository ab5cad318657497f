import { useState } from 'react'
import { useMemberRecord, writeMemberRecord } from '@/features/ambassador'
import { influencerDataSource, isRefusal, type Member } from '@/services/ambassador'
import { createCustomerWriter } from '@/store/customerAction'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { InfluencerEnrollment, SocialLink } from '@/types'
import { useIsMounted } from '@/utils/hooks'
import type { RecordKey } from '@/utils/results'
import { usePayouts } from './cash'
import { useInfluencerCommissions } from './dashboard'

export type Program = ReturnType<typeof useInfluencerEnrollment>

/** Null is the service's word that the customer has not joined. */
const kEnrollment: RecordKey<InfluencerEnrollment | null> = ['enrollment']

const join = createCustomerWriter(isRefusal)

/** The customer's place in the program. Whoever opens it as a guest signs in first. */
export function useInfluencerEnrollment() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const [result, reload] = useMemberRecord(
    kEnrollment,
    async (member) => (await influencerDataSource.fetchEnrollment(member)) ?? null,
  )
  const payouts = usePayouts(Boolean(result.value))
  const earnings = useInfluencerCommissions(Boolean(result.value))
  const isOpen = useIsMounted()
  const [isAwaited, setIsAwaited] = useState(false)

  const fetchEnrollment = async (showLoading = false) => {
    // A page that is opened anew reads it all by itself.
    if (!isOpen.current) return
    setIsAwaited(showLoading)
    const { value, error } = await reload()
    setIsAwaited(false)
    // With the first enrollment these come by themselves.
    if (!result.value || !value || error) return
    payouts.fetchBalances()
    payouts.fetchWithdrawals()
    // What is changed on this page earns nothing.
    if (showLoading) earnings.fetchEarnings()
  }

  const isUnknown = isLoggedIn && result.value === undefined
  const hasFailed = isUnknown && result.error !== undefined
  return {
    ...payouts,
    earnings,
    enrollment: result.value ?? undefined,
    loadingEnrollment: isAwaited || (isUnknown && !hasFailed),
    /** Nobody knows whether the customer has joined. */
    hasFailed,
    fetchEnrollment,
    /** Lays what the service has accepted over the enrollment, which is then read again. */
    async changeEnrollment(
      request: (member: Member) => Promise<unknown>,
      change: (held: InfluencerEnrollment) => Partial<InfluencerEnrollment>,
    ) {
      await writeMemberRecord(kEnrollment, request, (held) => held && { ...held, ...change(held) })
      await fetchEnrollment()
    },
    createEnrollment: (socialLinks: SocialLink[]) =>
      writeMemberRecord(
        kEnrollment,
        (member) =>
          join(
            () => influencerDataSource.createEnrollment(member, socialLinks),
            () => influencerDataSource.fetchEnrollment(member),
          ),
        (_, joined) => joined,
      ),
  }
}
