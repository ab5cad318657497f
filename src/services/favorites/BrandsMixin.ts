import { type FavoriteBrandEntry, FavoriteCommand, type FavoriteSourceLocation, FavoriteType } from '@/types'
import { whilePresent } from '@/utils/presence'
import type { Base, Constructor } from './Base'
import { afterChange } from './FavoritesAPIError'
import normalizers from './normalizers'

const type = FavoriteType.BRAND

/** Every change answers with the whole list as it then is. */
export const BrandsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    async fetchFavoriteBrands(customerId: string): Promise<Record<string, FavoriteBrandEntry>> {
      const get = { command: FavoriteCommand.GET, type }
      return normalizers.brands(await this.run('fetchFavoriteBrands', customerId, get))
    }

    async addFavoriteBrand(customerId: string, brand: { title: string }, location?: FavoriteSourceLocation) {
      const goOn = whilePresent()
      const add = { command: FavoriteCommand.ADD, type, location, id: brand.title }
      await this.run('addFavoriteBrand', customerId, add)
      return afterChange(goOn(() => this.fetchFavoriteBrands(customerId)))
    }

    async removeFavoriteBrand(customerId: string, brandId: string) {
      const goOn = whilePresent()
      const remove = { command: FavoriteCommand.REMOVE, type, id: brandId }
      await this.run('removeFavoriteBrand', customerId, remove)
      return afterChange(goOn(() => this.fetchFavoriteBrands(customerId)))
    }
  }
