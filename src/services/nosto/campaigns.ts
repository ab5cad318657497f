/** Names that a screen gives to its places for recommendations, and the ids the service knows them by. */
export type NostoSlotMap = Record<string, string>

export const NostoCampaigns = {
  frontPage: {
    forYou: 'app-frontpage-nosto-1',
    trending: 'app-frontpage-nosto-2',
    justIn: 'frontpage-nosto-3', // the service's own exception
    curated1: 'app-frontpage-nosto-4',
    curated2: 'app-frontpage-nosto-5',
    curated3: 'app-frontpage-nosto-6',
    curated4: 'app-frontpage-nosto-7',
  },
  cartPage: {
    quickPicks: 'app-cartpage-nosto-3',
    recentlyViewed: 'app-cartpage-nosto-1',
    trending: 'app-cartpage-nosto-2',
  },
  productPage: { moreFromBrand: 'app-productpage-nosto-1' },
  searchPage: { youMightLike: 'app-searchpage-nosto-2' },
  zeroSearchResultsPage: {
    forYou: 'app-searchpage-nosto-3',
    recentlyViewed: 'app-searchpage-nosto-4',
    bestSellers: 'searchpage-nosto-1-fallback-nosto-1-copy-1688054398634-copy-1707946637940',
  },
} satisfies Record<string, NostoSlotMap>
