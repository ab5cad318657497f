import {
  FavoriteCommand,
  type FavoriteProductEntry,
  type FavoriteSourceLocation,
  FavoriteType,
  type ProductRecord,
} from '@/types'
import { getProductResId } from '@/utils/ids'
import { whilePresent } from '@/utils/presence'
import type { Base, Constructor } from './Base'
import { afterChange, FavoritesAPIError } from './FavoritesAPIError'
import normalizers from './normalizers'

const type = FavoriteType.PRODUCT

/** Every change answers with the whole list as it then is. */
export const ProductsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    async fetchFavoriteProducts(customerId: string): Promise<Record<string, FavoriteProductEntry>> {
      try {
        const get = { command: FavoriteCommand.GET, type }
        return await normalizers.products(await this.run('fetchFavoriteProducts', customerId, get))
      } catch (cause) {
        throw new FavoritesAPIError('fetchFavoriteProducts', { cause })
      }
    }

    async addFavoriteProduct(customerId: string, product: ProductRecord, location?: FavoriteSourceLocation) {
      const goOn = whilePresent()
      try {
        await this.run('addFavoriteProduct', customerId, {
          command: FavoriteCommand.ADD,
          type,
          location,
          id: getProductResId(product.id)[0],
          title: product.title,
          brand: product.brandInfo?.brand,
          handle: product.handle,
          productType: product.primaryCategoryId,
        })
      } catch (cause) {
        throw new FavoritesAPIError('addFavoriteProduct', { cause })
      }
      return afterChange(goOn(() => this.fetchFavoriteProducts(customerId)))
    }

    async removeFavoriteProduct(customerId: string, productId: string) {
      const goOn = whilePresent()
      try {
        const [id] = getProductResId(productId)
        await this.run('removeFavoriteProduct', customerId, { command: FavoriteCommand.REMOVE, type, id })
      } catch (cause) {
        throw new FavoritesAPIError('removeFavoriteProduct', { cause })
      }
      return afterChange(goOn(() => this.fetchFavoriteProducts(customerId)))
    }
  }
