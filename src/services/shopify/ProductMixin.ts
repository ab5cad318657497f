import type { ImageArgs, ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'
import { resolveResourceId } from '@/utils/ids'
import type { Base, Constructor } from './Base'
import { ProductListExpansions } from './config'
import { defaultProductImageArgs, imageTransform } from './imageArgs'
import { basicProduct, product as normalizeProduct } from './normalizers/product'
import { ProductNotFoundError } from './ShopifyAPIError'

/** As many objects as the service looks up in one request. */
const kLookupLimit = 250

export const ProductMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    /** By global id, number or handle. */
    async fetchProduct(id: string, args: ImageArgs = defaultProductImageArgs): Promise<ProductRecord> {
      const gid = resolveResourceId(id, 'Product')
      const { product } = await this.sdk.product({
        ...(gid ? { id: gid } : { handle: id }),
        ...this.productSwitches(),
        imageTransform: imageTransform(args),
      })
      if (!product) throw new ProductNotFoundError('fetchProduct', { id })
      return normalizeProduct(product, args)
    }

    /** In the order of the ids, with null for each product that left the shop. */
    async fetchProducts(
      ids: readonly string[],
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<(ProductRecord | null)[]> {
      const gids = ids.flatMap((id) => resolveResourceId(id, 'Product') ?? [])
      const groups = [gids.slice(0, kLookupLimit)]
      for (let start = kLookupLimit; start < gids.length; start += kLookupLimit) {
        groups.push(gids.slice(start, start + kLookupLimit))
      }
      return (await Promise.all(groups.map((group) => this.fetchProductGroup(group, args)))).flat()
    }

    private async fetchProductGroup(ids: string[], args: ImageArgs) {
      const { productList } = this.expansions
      const { includeInventory, includeProductTags } = this.productSwitches()
      const { nodes } = await this.sdk.productsByIds({
        ids,
        imageTransform: imageTransform(args),
        includeInventory: includeInventory && productList.has(ProductListExpansions.Inventory),
        includeProductTags: includeProductTags && productList.has(ProductListExpansions.Tags),
        includeProductOptions: productList.has(ProductListExpansions.Options),
        includeProductVariants: productList.has(ProductListExpansions.Variants),
      })
      return nodes.flatMap((node) => {
        if (!node) return [null]
        if (node.__typename !== 'Product') return []
        try {
          return [basicProduct(node)]
        } catch (error) {
          reportError(error)
          return []
        }
      })
    }

    async fetchProductByVariantId(
      id: string,
      args: ImageArgs = defaultProductImageArgs,
    ): Promise<ProductRecord> {
      const { node } = await this.sdk.productByVariantId({
        variantId: resolveResourceId(id, 'ProductVariant') ?? id,
        ...this.productSwitches(),
        imageTransform: imageTransform(args),
      })
      const product = node && 'product' in node ? node.product : undefined
      if (!product) throw new ProductNotFoundError('fetchProductByVariantId', { id })
      return normalizeProduct(product, args)
    }
  }
