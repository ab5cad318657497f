import { useEffect, useEffectEvent, useState } from 'react'
import { useShopifyJwt } from '@/features/ambassador'
import { influencerDataSource } from '@/services/ambassador'
import type { CustomerRecord, InfluencerEnrollment, SocialLink } from '@/types'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'
import { usePayouts } from './cash'

export type Program = ReturnType<typeof useInfluencerEnrollment>

/** One customer's place in the program: a caller whose customer changes has to start anew. */
export function useInfluencerEnrollment(account?: CustomerRecord) {
  const customerId = account?.customerId
  const [shopifyToken, loadingTokens, reloadToken] = useShopifyJwt(customerId, account?.email)
  // Null is the service's word that the customer has not joined.
  const [result, run, setEnrollment] = useAPIResultState<InfluencerEnrollment | null>()
  const [showsLoading, setShowsLoading] = useState(false)
  const enrollment = result.value ?? undefined
  const payouts = usePayouts(customerId, shopifyToken, enrollment)

  const fetchEnrollment = async (showLoading = false) => {
    if (!customerId || !shopifyToken) return
    setShowsLoading(showLoading)
    const pending = influencerDataSource.fetchEnrollment(customerId, shopifyToken)
    await run(pending.then((found) => found ?? null)).catch(reportError)
  }
  const onToken = useEffectEvent(() => fetchEnrollment(true))
  useEffect(() => {
    if (shopifyToken) onToken()
  }, [shopifyToken])

  const isUnknown = Boolean(account) && result.value === undefined
  const hasFailed = isUnknown && (shopifyToken ? result.error !== undefined : !loadingTokens)
  return {
    ...payouts,
    shopifyToken,
    enrollment,
    loadingEnrollment: isUnknown ? !hasFailed : result.loading && showsLoading,
    /** Nobody knows whether the customer has joined. */
    hasFailed,
    fetchEnrollment,
    /** The token may have run out meanwhile; a new one loads the enrollment by itself. */
    async retry() {
      if ((await reloadToken()) === shopifyToken) await fetchEnrollment(true)
    },
    async createEnrollment(socialLinks: SocialLink[]) {
      if (!customerId || !shopifyToken) throw new Error('No token to join the program with')
      setEnrollment(await influencerDataSource.createEnrollment(customerId, shopifyToken, socialLinks))
    },
  }
}
