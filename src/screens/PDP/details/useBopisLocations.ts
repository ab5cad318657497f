import { useVendorCms } from '@/services/dato/sizedQueries'
import type { PickupAvailability, VariantRecord } from '@/types'

/** The stores where a variant can be collected; nothing when there is none, or the seller does not offer it. */
export function useBopisLocations(
  vendorId?: string,
  variant?: Pick<VariantRecord, 'storeAvailability'>,
): PickupAvailability[] | undefined {
  const { value: vendor } = useVendorCms(vendorId)
  return vendor?.pickupInStore && variant?.storeAvailability?.length ? variant.storeAvailability : undefined
}
