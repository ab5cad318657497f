import { useState } from 'react'
import { influencerDataSource, isRefusal, type Member } from '@/services/ambassador'
import type { InfluencerEnrollment, SocialLink } from '@/types'
import { reportError } from '@/utils/errors'
import { useOnChange } from '@/utils/hooks'
import { kOwnFreshFor, useReading } from '@/utils/results'
import { createWriter } from '@/utils/writer'
import { usePayouts } from './cash'

export type Program = ReturnType<typeof useInfluencerEnrollment>

const join = createWriter(isRefusal)

/** A customer's place in the program. Whoever opens it as a guest signs in first. */
export function useInfluencerEnrollment(member?: Member) {
  // Null is the service's word that the customer has not joined.
  const [result, read, setEnrollment] = useReading<InfluencerEnrollment | null>({
    freshFor: kOwnFreshFor,
  })
  const [showsLoading, setShowsLoading] = useState(false)
  const enrollment = result.value ?? undefined
  const payouts = usePayouts(member, enrollment)

  /** Fails when it cannot be read. Nothing for a customer who has not joined. */
  const readEnrollment = async (showLoading = false) => {
    if (!member) throw new Error('Nobody is signed in')
    setShowsLoading(showLoading)
    const request = async () => (await influencerDataSource.fetchEnrollment(member)) ?? null
    return (await read(request)) ?? undefined
  }
  const fetchEnrollment = async (showLoading = false) => {
    if (member) await readEnrollment(showLoading).catch(reportError)
  }
  useOnChange(() => fetchEnrollment(true), member?.customerId)

  const isUnknown = member !== undefined && result.value === undefined
  const hasFailed = isUnknown && result.error !== undefined
  return {
    ...payouts,
    enrollment,
    loadingEnrollment: isUnknown ? !hasFailed : result.loading && showsLoading,
    /** Nobody knows whether the customer has joined. */
    hasFailed,
    readEnrollment,
    fetchEnrollment,
    /** Lays what the service has accepted over the enrollment, which is then read again. */
    async changeEnrollment(change: (held: InfluencerEnrollment) => Partial<InfluencerEnrollment>) {
      setEnrollment((held) => held && { ...held, ...change(held) })
      await fetchEnrollment()
    },
    async createEnrollment(socialLinks: SocialLink[]) {
      if (!member) throw new Error('Nobody is signed in')
      const joined = await join(
        () => influencerDataSource.createEnrollment(member, socialLinks),
        () => readEnrollment(),
      )
      setEnrollment(joined)
    },
  }
}
