import { useState } from 'react'
import { InfluencerApiError, influencerDataSource } from '@/services/ambassador'
import type { CustomLink } from '@/types'
import { createSingleRun, noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'
import type { Member } from '../parts'

export function useInfluencerCustomLink({ customerId, shopifyToken }: Member, link: string) {
  const [{ value, loading, error }, run] = useAPIResultState<CustomLink>()
  const [runAlone] = useState(createSingleRun)
  const create = () =>
    run(influencerDataSource.createCustomLink(customerId, shopifyToken, link)).then(noop, reportError)
  const hasKnownError = error instanceof InfluencerApiError && error.extras.statusCode === 400
  return {
    customLink: value,
    loading,
    /** The service does not take the address for one of the shop. */
    hasKnownError,
    hasUnknownError: error !== undefined && !hasKnownError,
    createCustomLink: () => (link ? runAlone(create) : undefined),
  }
}
