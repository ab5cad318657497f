import { useEffect } from 'react'
import { airship } from '@/analytics'
import { ScreenWrapper } from '@/components/ScreenWrapper'
import { ProductIndex as Listing, LockedListing } from '@/features/listing'
import { type ProductIndexRouteParams, readRouteParams } from '@/features/listing/routeParams'
import { makeScreen, type ScreenName, UnknownCustomer, useProductNavigator, useRouteData } from '@/navigation'
import { kReportedListingParams } from '@/navigation/listingParams'
import { useAuthenticatedProductIndex } from '@/navigation/useAuthenticatedProductIndex'
import { partnerDataSource } from '@/services/partner'
import { buildProductIndexQuery } from '@/services/partner/query'
import { getPipTitle } from '@/store/productIndex/getPipTitle'
import { reportError } from '@/utils/errors'

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.ProductIndex]: ProductIndexRouteParams
  }
}

/** Where every search, category, brand and deal ends. */
function ProductIndexScreen() {
  const params = readRouteParams(useRouteData<ProductIndexRouteParams>())
  const { categoryId, colorHex, loginRequired, searchByColor, title } = params
  const [isLoggedIn, isPrivate, access] = useAuthenticatedProductIndex(categoryId, loginRequired)
  const openProduct = useProductNavigator()

  useEffect(() => {
    if (categoryId) airship.trackBrowsedCollection(categoryId, title).catch(reportError)
  }, [categoryId, title])

  if (access === 'unknown') return <UnknownCustomer />
  return (
    <ScreenWrapper disableScroll emulateSafeHeader>
      {access === 'closed' ? (
        <LockedListing title={getPipTitle(false, title, categoryId)} />
      ) : (
        <Listing
          query={buildProductIndexQuery(params, isLoggedIn, isPrivate)}
          ownQuery={buildProductIndexQuery({ ...params, filters: undefined }, isLoggedIn, isPrivate)}
          linkFilters={params.filters}
          colorSearch={colorHex ? { hexCode: colorHex } : searchByColor}
          dataSource={partnerDataSource}
          onPressItem={openProduct}
        />
      )}
    </ScreenWrapper>
  )
}

export const ProductIndex = makeScreen(ProductIndexScreen, ['categoryId', ...kReportedListingParams])
