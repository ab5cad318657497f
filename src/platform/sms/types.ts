import type { Agreed } from '@/types'

export type SmsService = {
  initialize(settings: { domain: string; mode: 'production' }): Promise<void>
  identify(customer: Agreed<{ email: string; shopifyId?: string }>): Promise<void>
  /** Shows the form to sign up for messages, over the current screen. */
  triggerCreative(): Promise<void>
  clearUser(): Promise<void>
}
