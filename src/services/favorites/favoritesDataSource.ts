import { Config } from '@/config'
import { Base } from './Base'
import { BrandsMixin } from './BrandsMixin'
import { ProductsMixin } from './ProductsMixin'
import { SaveForLaterMixin } from './SaveForLaterMixin'

class FavoritesDataSource extends SaveForLaterMixin(BrandsMixin(ProductsMixin(Base))) {}

/** The app's one client of the favorites service. */
export const favoritesDataSource = new FavoritesDataSource({
  ...Config.favoritesResource,
})
