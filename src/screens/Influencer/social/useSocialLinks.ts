import { useState } from 'react'
import { influencerDataSource } from '@/services/ambassador'
import type { InfluencerSocialNames as Channel, SocialLink } from '@/types'
import { createSingleRun } from '@/utils/async'
import type { Member } from '../parts'

type Change = { kind: 'update' | 'delete'; channel: Channel }

export type SocialActions = ReturnType<typeof useSocialLinks>

/** Changes the member's accounts at the service, and has them read again. */
export function useSocialLinks(
  { customerId, shopifyToken }: Member,
  accounts: SocialLink[],
  fetchEnrollment: () => Promise<void>,
) {
  const [running, setRunning] = useState<Change[]>([])
  const [failure, setFailure] = useState<Change>()
  // After a failed reading the list still names these.
  const [deleted, setDeleted] = useState<Channel[]>([])
  const [deleteAlone] = useState(createSingleRun)

  const make = async (change: Change, request: Promise<void>, onSuccess?: () => void) => {
    setRunning((changes) => [...changes, change])
    setFailure(undefined)
    await request.then(
      async () => {
        const { kind, channel } = change
        setDeleted((gone) =>
          kind === 'delete' ? [...gone, channel] : gone.filter((other) => other !== channel),
        )
        await fetchEnrollment()
        onSuccess?.()
      },
      () => setFailure(change),
    )
    setRunning((changes) => changes.filter((other) => other !== change))
  }

  return {
    failure,
    resetError: () => setFailure(undefined),
    isBusy: (channel: string) => running.some((change) => change.channel === channel),
    isDeleting: running.some(({ kind }) => kind === 'delete'),
    /** A member keeps one account at least. */
    canDelete: accounts.filter(({ channel }) => !deleted.includes(channel)).length > 1,
    updateSocialLink: (social: SocialLink, onSuccess: () => void) =>
      make(
        { kind: 'update', channel: social.channel },
        influencerDataSource.updateSocialLink(customerId, shopifyToken, social),
        onSuccess,
      ),
    deleteSocialLink: (channel: Channel) =>
      deleteAlone(() =>
        make(
          { kind: 'delete', channel },
          influencerDataSource.deleteSocialLink(customerId, shopifyToken, channel),
        ),
      ),
  }
}
