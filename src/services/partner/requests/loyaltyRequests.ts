import type { CommunicationPreferences, CustomerLoyalty, LoyaltyPreferencesSource } from '@/types'
import { isContentfulString } from '@/utils/text'

/** The service takes a profile back, but for what the app has made of it. */
export function customerLoyalty({
  loyaltyEnrollDate: _,
  expirationSchedule: __,
  ...served
}: Partial<CustomerLoyalty>) {
  return served
}

export type PreferencesChange = Partial<CommunicationPreferences> & Pick<CommunicationPreferences, 'profile'>

const kNoEmails: Omit<CommunicationPreferences, 'profile'> = {
  campaigns: false,
  dailyFinds: false,
  surveys: false,
  liveStreams: false,
}

export function communicationPreferenceRequest(
  source: LoyaltyPreferencesSource,
  { profile, ...flags }: PreferencesChange,
) {
  const filled = Object.entries(profile).filter(([, value]) => isContentfulString(value))
  return {
    ...kNoEmails,
    ...flags,
    source,
    profile: { email: profile.email, ...Object.fromEntries(filled) },
  }
}
