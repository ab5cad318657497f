export { useNostoCartPage, useNostoShopPage, useNostoZeroSearchResultsPage } from './pageVisitsOnAppear'
