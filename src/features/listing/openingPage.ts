import { partnerDataSource } from '@/services/partner/PartnerDataSource'
import { shouldShowAds } from '@/services/partner/query'
import type { CommerceData, ProductIndexQuery } from '@/types'
import { isEqual } from '@/utils/isEqual'
import { mixInPlacements } from './useSponsoredProducts'

type Opening = { query: ProductIndexQuery; pending: Promise<CommerceData>; page?: CommerceData }

let opening: Opening | undefined

/** Asks for the listing that a link opens while the app is still starting. Ends when all of it is there. */
export async function requestOpeningPage(query: ProductIndexQuery) {
  const pending = partnerDataSource.fetchProductIndex(query)
  const own: Opening = { query, pending }
  opening = own
  const page = await pending
  const { products } = page
  if (shouldShowAds(page.page ?? 0, products.length, query)) await mixInPlacements(query, products)
  own.page = page
}

/** Only the listing that opens the app gets it: the next visit wants new products. */
function take(query: ProductIndexQuery) {
  if (!opening || !isEqual(opening.query, query)) return undefined
  const taken = opening
  // Not at once, since a drawing may be begun anew.
  setTimeout(() => {
    if (opening === taken) opening = undefined
  })
  return taken
}

/** The page, when it is there already with all that belongs to it. */
export const takeOpeningPage = (query: ProductIndexQuery) =>
  opening?.page?.products.length ? take(query)?.page : undefined

/** The request for the page, when it is still on its way or has found nothing: a closer search may follow that. */
export const takeOpeningRequest = (query: ProductIndexQuery) => take(query)?.pending
