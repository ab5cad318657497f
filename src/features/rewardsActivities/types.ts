import type { LoyaltyActivity } from '@/types'

/** What the modal of an activity is opened with. */
export type ActivityParams = { userId: string; activity: LoyaltyActivity }
