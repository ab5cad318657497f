import { FavoriteCommand, type FavoriteSourceLocation, FavoriteType, type SaveForLaterEntry } from '@/types'
import { getProductResId, getVariantResId } from '@/utils/ids'
import { whilePresent } from '@/utils/presence'
import type { Base, Constructor } from './Base'
import { afterChange, FavoritesAPIError } from './FavoritesAPIError'
import normalizers from './normalizers'

const type = FavoriteType.SAVE_FOR_LATER

const numbers = (productId: string, variantId: string) => ({
  productId: getProductResId(productId)[0],
  variantId: getVariantResId(variantId)[0],
})

/** Every change answers with the whole list as it then is. */
export const SaveForLaterMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    async fetchSaveForLater(customerId: string): Promise<Record<string, SaveForLaterEntry>> {
      try {
        const get = { command: FavoriteCommand.GET, type }
        return await normalizers.saveForLater(await this.run('fetchSaveForLater', customerId, get))
      } catch (cause) {
        throw new FavoritesAPIError('fetchSaveForLater', { cause })
      }
    }

    async addSaveForLater(
      customerId: string,
      productId: string,
      variantId: string,
      location?: FavoriteSourceLocation,
    ) {
      const goOn = whilePresent()
      try {
        const add = { command: FavoriteCommand.ADD, type, location, ...numbers(productId, variantId) }
        await this.run('addSaveForLater', customerId, add)
      } catch (cause) {
        throw new FavoritesAPIError('addSaveForLater', { cause })
      }
      return afterChange(goOn(() => this.fetchSaveForLater(customerId)))
    }

    async removeSaveForLater(customerId: string, productId: string, variantId: string) {
      const goOn = whilePresent()
      try {
        const remove = { command: FavoriteCommand.REMOVE, type, ...numbers(productId, variantId) }
        await this.run('removeSaveForLater', customerId, remove)
      } catch (cause) {
        throw new FavoritesAPIError('removeSaveForLater', { cause })
      }
      return afterChange(goOn(() => this.fetchSaveForLater(customerId)))
    }
  }
