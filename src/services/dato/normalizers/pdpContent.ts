/*
 * Turns the product page query's answer into two parts that don't depend on each other: the
 * delivery and returns message, and a promotion. Either can be null while the other is there.
 */
import { formatDate } from '@/i18n'
import type { DeliveryReturnsMessage, PdpContentData, PdpPromo } from '@/types'
import type { PdpContentQuery } from '../sdk/generated/graphql'
import { given } from './cards'

type MessageRecord = NonNullable<PdpContentQuery['deliveryReturnsMessage']>

const kDayPattern = 'M/dd'

/**
 * Vendors that are null or have no id are skipped, and a missing list gives an empty set, since
 * new Set(undefined) is allowed. The flags turn null into false.
 */
export const deliveryReturnsMessage = (record: MessageRecord): DeliveryReturnsMessage => ({
  expeditedVendors: new Set(
    record.vendorsOfferingExpedited?.flatMap((vendor) => (vendor?.vendorId ? [vendor.vendorId] : [])),
  ),
  extendedReturnsThrough: formatDate(record.extendedReturnsThrough, kDayPattern),
  guaranteedDeliveryBy: formatDate(record.guaranteedDeliveryBy, kDayPattern),
  showExtendedReturns: Boolean(record.showExtendedReturns),
  showGuaranteedDelivery: Boolean(record.showGuaranteedDelivery),
  useHolidayLanguage: Boolean(record.useHolidayLanguage),
})

/**
 * A promotion needs its main text and its link, and an empty string counts as missing. The second
 * text may be absent and becomes an empty string.
 */
export function pdpPromo({ klarnaPromo }: PdpContentQuery): PdpPromo | null {
  if (!klarnaPromo?.textPrimary || !klarnaPromo.link) return null
  const { accessibilityLabel, link, textPrimary, textSecondary } = klarnaPromo
  return {
    accessibilityLabel: given(accessibilityLabel),
    link,
    textPrimary,
    textSecondary: textSecondary ?? '',
  }
}

export const pdpContent = (answer: PdpContentQuery): PdpContentData => ({
  deliveryReturnsMessage: answer.deliveryReturnsMessage
    ? deliveryReturnsMessage(answer.deliveryReturnsMessage)
    : null,
  promo: pdpPromo(answer),
})
