import { Config } from '@/config'
import { type WithdrawalInfo, WithdrawalMethods } from '@/types'

/** The day of the program's first payout */
export const kCashBalancefirstPaymentDate = '2024-02-15'

export const kDefaultProfilePicture = Config.cdnUrl && `${Config.cdnUrl}/kvoba/default-profile-picture.png`

export const kNoWithdrawalMethod: WithdrawalInfo = {
  hasWithdrawalMethod: false,
  withdrawalMethod: WithdrawalMethods.PayPal,
}
