/*
 * Describes two storefronts and one vendor as constant records, told apart by the start of their
 * ids. Both storefronts have the same fields, yet one is full and the other sparse, with no
 * announcements at all.
 */
import type { CmsRecord } from '../types.ts'
import { logoOf } from './cards.ts'

/**
 * What follows the slash repeats the `storefrontId` or `vendorId`, so rename both. The vendor also
 * points to the first storefront by 'store-acme'. An announcement without a route says null.
 */
export const sellerRecords: CmsRecord[] = [
  {
    id: 'storefront/store-acme',
    storefrontId: 'store-acme',
    brandId: 'Acme',
    brandLogo: logoOf('Acme'),
    image: 'storefront-curtain coat-camel',
    gradientStyle: 'left',
    description:
      'Acme has been making good things for every room and every season since 1952. What began with one wool coat is now a house full of clothes, bags and furniture, still cut in its own workshops and still made to be repaired. Every seam is sewn twice, every button can be ordered again, and a coat that comes back after twenty years is mended for the price of the thread.',
    announcement: [
      { text: 'The new coats have arrived', appRoute: '/pindex/women-coats' },
      { text: 'Pick up in two stores in Dallas', appRoute: null },
    ],
  },
  {
    id: 'storefront/luxe-store-maison-orly',
    storefrontId: 'luxe-store-maison-orly',
    brandId: 'Maison Orly',
    brandLogo: logoOf('Maison Orly'),
    image: 'storefront-night bag-quilted-black',
    gradientStyle: 'none',
    description: 'Silk, satin and small bags for long evenings. Sewn by eleven people in one house.',
    announcement: [],
  },
  {
    id: 'vendor/Acme',
    vendorId: 'Acme',
    collections: [{ id: 'acme-storefront', tag: 'Acme', collectionId: 'store-acme', name: 'Acme' }],
    displayWideImage: false,
    pickupInStore: true,
  },
]
