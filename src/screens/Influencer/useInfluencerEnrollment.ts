import { useState } from 'react'
import { influencerDataSource, isRefusal, type Member } from '@/services/ambassador'
import type { InfluencerEnrollment, SocialLink } from '@/types'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'
import { useAPIResultState } from '@/utils/results'
import { createWriter } from '@/utils/writer'
import { usePayouts } from './cash'

export type Program = ReturnType<typeof useInfluencerEnrollment>

const join = createWriter(isRefusal)

/** One customer's place in the program: a caller whose customer changes has to start anew. */
export function useInfluencerEnrollment(member?: Member) {
  // Null is the service's word that the customer has not joined.
  const [result, run, setEnrollment] = useAPIResultState<InfluencerEnrollment | null>()
  const [showsLoading, setShowsLoading] = useState(false)
  const enrollment = result.value ?? undefined
  const payouts = usePayouts(member, enrollment)

  /** Fails when it cannot be read. Nothing for a customer who has not joined. */
  const readEnrollment = async (showLoading = false) => {
    if (!member) throw new Error('Nobody is signed in')
    setShowsLoading(showLoading)
    const pending = influencerDataSource.fetchEnrollment(member)
    return (await run(pending.then((found) => found ?? null))) ?? undefined
  }
  const fetchEnrollment = async (showLoading = false) => {
    if (member) await readEnrollment(showLoading).catch(reportError)
  }
  useComponentDidMount(() => fetchEnrollment(true))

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
