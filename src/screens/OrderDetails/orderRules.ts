import { differenceInMinutes } from 'date-fns/differenceInMinutes'
import { translate } from '@/i18n'
import type { OrderRecord } from '@/types'

const kCancelMinutes = 30

/** Only whole minutes count, so it closes with the 31st. */
export const isCancelWindowOpen = ({
  canceledAt,
  creationDate,
}: Pick<OrderRecord, 'canceledAt' | 'creationDate'>) =>
  !canceledAt && differenceInMinutes(new Date(), creationDate) <= kCancelMinutes

/** A line without a product id is one whose product has left the shop. */
export function getStatusText(fulfillmentURL?: string, productId?: string, canceledAt?: Date) {
  if (canceledAt) return translate('myOrders.cancelled')
  if (fulfillmentURL) return translate('myOrderDetails.shipped')
  return translate(productId ? 'myOrderDetails.processing' : 'myOrderDetails.noFulfillmentInfo')
}
