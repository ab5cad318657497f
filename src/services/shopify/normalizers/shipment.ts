/*
 * Builds shipment and shipping method records from addresses, fulfillments and shipping rates.
 * Without a usable address there is no shipment at all.
 */
import type { ShipmentRecord, ShippingMethodRecord } from '@/types'
import { readList } from '@/utils/answers'
import { makeCurrency, type ServiceMoney } from '@/utils/money'
import type { AddressFragment, FulfillmentFragment } from '../sdk/generated/graphql'
import { customerAddress } from './customer'

/** One entry for each tracking number or page; none when the address is incomplete. */
export function trackedParcels(
  fulfillments: readonly FulfillmentFragment[],
  shippingAddress?: AddressFragment | null,
): ShipmentRecord[] {
  const address = customerAddress(shippingAddress)
  if (!address) return []
  // The inner lists, one for each fulfillment, are flattened into one. An entry with neither
  // number nor page takes its two positions as id, joined as in "1-0", so that entries stay
  // distinct.
  return readList(fulfillments, ({ trackingCompany, trackingInfo }, position) =>
    readList(trackingInfo, ({ number, url }, entry) => ({
      address,
      id: number || url || `${position}-${entry}`,
      shippingMethod: {
        id: number ?? '',
        name: trackingCompany ?? '',
        externalShippingMethod: number || undefined,
      },
    })),
  ).flat()
}

type ShippingRate = { handle: string; title: string; priceV2: ServiceMoney }

export const shippingMethod = (rate: ShippingRate): ShippingMethodRecord => ({
  id: rate.handle,
  name: rate.title,
  price: makeCurrency(rate.priceV2),
})

/**
 * The first rate is the default. Missing or empty rates give an empty default id and an empty
 * list, so callers need no null check.
 */
export const shippingMethods = (rates?: readonly ShippingRate[] | null) => ({
  defaultMethodId: rates?.[0]?.handle ?? '',
  shippingMethods: (rates ?? []).map(shippingMethod),
})

export function shipment(
  shippingAddress?: AddressFragment | null,
  rate?: ShippingRate | null,
): ShipmentRecord | undefined {
  const address = customerAddress(shippingAddress)
  // A shipment needs both an address and a chosen rate; with either one missing the result is
  // undefined.
  return address && rate ? { address, id: rate.handle, shippingMethod: shippingMethod(rate) } : undefined
}
