import { requestOpeningPage } from '@/features/listing/openingPage'
import { readRouteParams } from '@/features/listing/routeParams'
import { getOpeningScreen } from '@/navigation/incomingLinks'
import { ScreenName } from '@/navigation/names'
import { requestStorefront } from '@/services/dato/sizedQueries'
import { buildProductIndexQuery } from '@/services/partner/query'
import { isMembersCollection } from '@/store/productIndex/isMembersCollection'

/** When a link opens the app on a listing, its products are asked for while the app still starts. */
export async function requestOpeningListing() {
  const { name, params } = await getOpeningScreen()
  if (name !== ScreenName.ProductIndex) return
  const route = readRouteParams(params)
  // Who may see those is not known yet.
  if (route.loginRequired || isMembersCollection(route.categoryId)) return
  await Promise.all([requestOpeningPage(buildProductIndexQuery(route)), requestStorefront(route.categoryId)])
}
