import { useState } from 'react'
import { influencerDataSource, isRefusal, type Member } from '@/services/ambassador'
import { createCustomerWriter } from '@/store/customerAction'
import type { InfluencerSocialNames as Channel, SocialLink } from '@/types'
import { createSingleRun } from '@/utils/async'
import { reportError } from '@/utils/errors'
import type { Program } from '../useInfluencerEnrollment'

type Change = { kind: 'update' | 'delete'; channel: Channel }
/** A refused account is one that the service does not take. */
type Failure = Change & { isRefused: boolean }

export type SocialActions = ReturnType<typeof useSocialLinks>

const write = { update: createCustomerWriter(isRefusal), delete: createCustomerWriter() }

const readAccounts = async (member: Member) =>
  (await influencerDataSource.fetchEnrollment(member))?.socialLinks ?? []

const without = (accounts: SocialLink[], channel: Channel) =>
  accounts.filter((account) => account.channel !== channel)

function withAccount(accounts: SocialLink[], social: SocialLink) {
  const place = accounts.findIndex(({ channel }) => channel === social.channel)
  return place < 0
    ? [...accounts, social]
    : accounts.map((other, index) => (index === place ? social : other))
}

/** Changes the member's accounts at the service. */
export function useSocialLinks({ changeEnrollment }: Program) {
  const [running, setRunning] = useState<Change[]>([])
  const [failure, setFailure] = useState<Failure>()
  const [deleteAlone] = useState(createSingleRun)

  const make = async (
    change: Change,
    request: (member: Member) => Promise<true>,
    result: (accounts: SocialLink[]) => SocialLink[],
    onSuccess?: () => void,
  ) => {
    setRunning((changes) => [...changes, change])
    setFailure(undefined)
    try {
      await changeEnrollment(
        async (member) => {
          await request(member)
          // The form goes as its account comes into the list, where its channel counts as taken.
          onSuccess?.()
        },
        ({ socialLinks }) => ({ socialLinks: result(socialLinks) }),
      )
    } catch (error) {
      reportError(error)
      setFailure({ ...change, isRefused: isRefusal(error) })
    }
    setRunning((changes) => changes.filter((other) => other !== change))
  }

  return {
    failure,
    resetError: () => setFailure(undefined),
    isBusy: (channel: string) => running.some((change) => change.channel === channel),
    isDeleting: running.some(({ kind }) => kind === 'delete'),
    updateSocialLink(social: SocialLink, onSuccess: () => void) {
      const isMade = ({ channel, link }: SocialLink) => channel === social.channel && link === social.link
      const update = (member: Member) =>
        write.update<true>(
          () => influencerDataSource.updateSocialLink(member, social).then(() => true),
          async () => (await readAccounts(member)).some(isMade) || undefined,
        )
      return make(
        { kind: 'update', channel: social.channel },
        update,
        (accounts) => withAccount(accounts, social),
        onSuccess,
      )
    },
    deleteSocialLink: (channel: Channel) =>
      deleteAlone(() => {
        const removal = (member: Member) =>
          write.delete<true>(
            () => influencerDataSource.deleteSocialLink(member, channel).then(() => true),
            async () => {
              const accounts = await readAccounts(member)
              const rest = without(accounts, channel)
              if (rest.length === 0) throw new Error('A member keeps one account at least')
              return rest.length < accounts.length ? undefined : true
            },
          )
        return make({ kind: 'delete', channel }, removal, (accounts) => without(accounts, channel))
      }),
  }
}
