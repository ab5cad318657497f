import { requestOpeningPage } from '@/features/listing/openingPage'
import { readRouteParams } from '@/features/listing/routeParams'
import { getOpeningLink } from '@/navigation/incomingLinks'
import { matchLink } from '@/navigation/links'
import { ScreenName } from '@/navigation/names'
import { systemLinks } from '@/platform/systemLinks'
import { buildProductIndexQuery } from '@/services/partner/query'
import { isMembersCollection } from '@/store/productIndex/isMembersCollection'

/** When a link opens the app on a listing, its products are asked for while the app still starts. */
export async function requestOpeningListing() {
  const link = systemLinks.pageAddress ?? (await getOpeningLink())
  const { name, params } = matchLink(link ?? '')
  if (name !== ScreenName.ProductIndex) return
  const route = readRouteParams(params)
  // Who may see those is not known yet.
  if (route.loginRequired || isMembersCollection(route.categoryId)) return
  await requestOpeningPage(buildProductIndexQuery(route))
}
