import type { CommunicationPreferences } from '@/types'
import { asRecord, asText, required, type Served } from '@/utils/answers'

/** A switch of which the service tells nothing is not off: the next change would write it back so. */
const flag = (served: Served, name: string): boolean =>
  required(typeof served[name] === 'boolean' ? served[name] : undefined, name)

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
    campaigns: flag(flags, 'campaigns'),
    dailyFinds: flag(flags, 'dailyFinds'),
    surveys: flag(flags, 'surveys'),
    liveStreams: flag(flags, 'liveStreams'),
  }
}
