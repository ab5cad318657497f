import { useState } from 'react'
import { influencerDataSource, isRefusal, type Member } from '@/services/ambassador'
import type { CustomLink } from '@/types'
import { createSingleRun, noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { useAPIResultState } from '@/utils/results'

export function useInfluencerCustomLink(member: Member, link: string) {
  const [{ value, loading, error }, run] = useAPIResultState<CustomLink>()
  const [runAlone] = useState(createSingleRun)
  const create = () => run(influencerDataSource.createCustomLink(member, link)).then(noop, reportError)
  const hasKnownError = isRefusal(error)
  return {
    customLink: value,
    loading,
    /** The service does not take the address for one of the shop. */
    hasKnownError,
    hasUnknownError: error !== undefined && !hasKnownError,
    createCustomLink: () => (link ? runAlone(create) : undefined),
  }
}
