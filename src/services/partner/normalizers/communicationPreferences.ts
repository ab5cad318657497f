import type { CommunicationPreferences } from '@/types'
import { asRecord, asText, type Served } from '@/utils/answers'

/** `email` is the address that was asked for. */
export function communicationPreferences(
  { profile, ...flags }: Served,
  email: string,
): CommunicationPreferences {
  const fields = Object.entries(asRecord(profile) ?? {}).flatMap(([name, value]) =>
    asText(value) === undefined ? [] : [[name, value]],
  )
  return {
    profile: { email, ...Object.fromEntries(fields) },
    campaigns: flags.campaigns === true,
    dailyFinds: flags.dailyFinds === true,
    surveys: flags.surveys === true,
    liveStreams: flags.liveStreams === true,
  }
}
