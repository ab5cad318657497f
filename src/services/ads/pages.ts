/** The pages that show ads, by the names of their screens. */
export enum MiraklPageType {
  CART = 'cart',
  CHECKOUT = 'cart/checkout',
  COLLECTION = 'collection',
  HOME = 'home',
  PRODUCT = 'product',
  SEARCH = 'shop',
  SEARCH_EMPTY = 'shop/empty',
}

export enum MiraklPageId {
  HOME = 1000,
  PRODUCT = 1200,
  COLLECTION = 1400,
  CART = 1600,
  SEARCH = 2000,
  CHECKOUT = 2400,
  SEARCH_EMPTY = 3400,
}

export const MiraklScreenToPageIdMap: Record<MiraklPageType, MiraklPageId> = {
  [MiraklPageType.CART]: MiraklPageId.CART,
  [MiraklPageType.CHECKOUT]: MiraklPageId.CHECKOUT,
  [MiraklPageType.COLLECTION]: MiraklPageId.COLLECTION,
  [MiraklPageType.HOME]: MiraklPageId.HOME,
  [MiraklPageType.PRODUCT]: MiraklPageId.PRODUCT,
  [MiraklPageType.SEARCH]: MiraklPageId.SEARCH,
  [MiraklPageType.SEARCH_EMPTY]: MiraklPageId.SEARCH_EMPTY,
}
