import type { Agreed } from '@/types'

export type EmailService = {
  setUserWithEmail(address: Agreed<string>): Promise<void>
  /** Makes the service forget whose device this is. */
  resetUser(): Promise<void>
  registerDeviceToken(token: string): Promise<void>
}
