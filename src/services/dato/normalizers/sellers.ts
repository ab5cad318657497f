/*
 * Turns storefront and vendor records into the header of a brand's storefront and the settings for
 * a seller's products. storefront is all or nothing about its required parts, while vendorSettings
 * fills gaps with defaults. vendors runs vendorSettings over a list and keys the results by
 * vendorId, so of two with the same id the later one stands.
 */
import { GradientDirection, isValueOf, type StorefrontHeader, type VendorSettings } from '@/types'
import type { StorefrontQuery, VendorFragment } from '../sdk/generated/graphql'
import { cmsImage, given } from './cards'

/** Null for a storefront that lacks a part which its header cannot do without. */
export function storefront({ storefront: record }: StorefrontQuery): StorefrontHeader | null {
  // Both pictures are converted before the check, because the check is on the converted result.
  const brandLogo = cmsImage(record?.brandLogo)
  const image = cmsImage(record?.image)
  if (!record?.brandId || !record.storefrontId || !brandLogo || !image) return null
  const { announcement, brandId, description, gradientStyle, storefrontId } = record
  // Announcements without text are dropped, and an unknown gradient style becomes NONE.
  return {
    announcements: (announcement ?? []).flatMap(({ text, appRoute }) =>
      text ? [{ text, appRoute: given(appRoute) }] : [],
    ),
    brandId,
    brandLogo,
    description: given(description),
    gradientStyle: isValueOf(GradientDirection, gradientStyle) ? gradientStyle : GradientDirection.NONE,
    image,
    storefrontId,
  }
}

/**
 * A collection without a tag is left out.
 */
export const vendorSettings = (record: VendorFragment): VendorSettings => ({
  vendorId: record.vendorId ?? '',
  collections: (record.collections ?? []).flatMap(({ id, tag, collectionId, name }) =>
    tag ? [{ id, tag, collectionId: given(collectionId), name: given(name) }] : [],
  ),
  displayWideImage: Boolean(record.displayWideImage),
  pickupInStore: Boolean(record.pickupInStore),
})

/** By the sellers' names */
export const vendors = (records: VendorFragment[]): Record<string, VendorSettings> =>
  Object.fromEntries(records.map(vendorSettings).map((settings) => [settings.vendorId, settings]))
