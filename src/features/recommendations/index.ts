export { forEachShopper } from './forEachShopper'
export { useNostoCartPage, useNostoShopPage, useNostoZeroSearchResultsPage } from './pageVisitsOnAppear'
