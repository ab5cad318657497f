import type { ProductTagFlags, ProductTagInfo, PromotionEntry } from '@/types'

const kNoLimit = Number.MAX_SAFE_INTEGER

const isFlag = (tag: string): tag is Exclude<keyof ProductTagFlags, 'variantId' | 'isAd'> =>
  tag === 'bestSeller' ||
  tag === 'trendingToday' ||
  tag === 'editorspick' ||
  tag === 'private' ||
  tag === 'siteDisplay'

const kPublic = 'promo_public_'
const kPrivate = 'promo_private_'

/** Reads "promo_public_20% off", as tags and search results write a promotion. */
export function parsePromotion(text: string): PromotionEntry | undefined {
  if (text.startsWith(kPublic)) return { message: text.slice(kPublic.length), isPrivate: false }
  if (text.startsWith(kPrivate)) return { message: text.slice(kPrivate.length), isPrivate: true }
  return undefined
}

/** Reads what the tags of a product say; unknown ones are ignored. */
export function productTags(tags?: readonly string[] | null) {
  const info = {
    brandInfo: {},
    tags: {},
    shipping: { returnable: false },
    limitPerOrder: kNoLimit,
    condition: undefined,
    promotions: undefined,
  } as Required<Pick<ProductTagInfo, 'brandInfo' | 'tags' | 'shipping' | 'limitPerOrder'>> & ProductTagInfo

  for (const tag of tags ?? []) {
    const colon = tag.indexOf(':')
    const value = tag.slice(colon + 1).trim()
    switch (colon < 0 ? tag : tag.slice(0, colon)) {
      case 'brand':
        info.brandInfo.brand = value
        break
      case 'brandCategory':
        info.brandInfo.category = value
        break
      case 'luxe':
        info.brandInfo.isLuxe = true
        break
      case 'sku':
        info.tags.variantId = value
        break
      case 'returnable':
        info.shipping.returnable = true
        break
      case 'handling':
        info.shipping.handlingTime = value
        break
      case 'noship':
        info.shipping.restrictedStates = value.split(',').map((state) => state.trim())
        break
      case 'limit':
        if (/^\d+$/.test(value)) info.limitPerOrder = Number(value)
        break
      case 'condition':
        info.condition = value
        break
      default: {
        const promotion = parsePromotion(tag)
        if (promotion) info.promotions = [...(info.promotions ?? []), promotion]
        else if (isFlag(tag)) info.tags[tag] = true
      }
    }
  }
  return info
}
