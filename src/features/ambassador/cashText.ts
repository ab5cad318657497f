import { translate } from '@/i18n'
import type { Money } from '@/types'

export const twoDecimals = ({ value }: Money) => value.toFixed(2)

/** The program writes its sums without a separator of thousands: "$1234.50". */
export const cashText = (money: Money) =>
  translate('influencer.dashboard.cash', { amount: twoDecimals(money) })
