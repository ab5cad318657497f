import { translate } from '@/i18n'

export enum FavoritesTabKeys {
  PRODUCTS = 'products',
  BRANDS = 'brands',
}

export const favoritesRoutes = [
  { key: FavoritesTabKeys.PRODUCTS, title: translate('favorites.productsTabTitle') },
  { key: FavoritesTabKeys.BRANDS, title: translate('favorites.brandsTabTitle') },
]
