import type { BrandInfo, ProductShippingInfo, ProductTagFlags, PromotionEntry } from '@/types'
import { readTexts } from './answers'
import { isFlagTag } from './productFlags'
import { fixCharEncodings } from './text'

const kNoLimit = Number.MAX_SAFE_INTEGER

const kPublic = 'promo_public_'
const kPrivate = 'promo_private_'

/** Reads "promo_public_20% off", as tags and search results write a promotion. */
export function parsePromotion(text: string): PromotionEntry | undefined {
  const isPrivate = text.startsWith(kPrivate)
  if (!isPrivate && !text.startsWith(kPublic)) return undefined
  const message = text.slice((isPrivate ? kPrivate : kPublic).length).trim()
  return { message: fixCharEncodings(message) ?? '', isPrivate }
}

/** Reads what the tags of a product say; unknown ones are ignored. */
export function productTags(tags?: readonly string[] | null) {
  const brandInfo: BrandInfo = {}
  const flags: ProductTagFlags = {}
  const shipping: ProductShippingInfo = { returnable: false }
  let limitPerOrder = kNoLimit
  let condition: string | undefined
  let promotions: PromotionEntry[] | undefined

  for (const tag of readTexts(tags)) {
    const colon = tag.indexOf(':')
    const value = tag.slice(colon + 1).trim()
    if (!value) continue
    switch (colon < 0 ? tag : tag.slice(0, colon)) {
      case 'brand':
        brandInfo.brand = value
        break
      case 'brandCategory':
        brandInfo.category = value
        break
      case 'luxe':
        brandInfo.isLuxe = true
        break
      case 'sku':
        flags.variantId = value
        break
      case 'returnable':
        shipping.returnable = true
        break
      case 'handling':
        shipping.handlingTime = value
        break
      case 'noship':
        shipping.restrictedStates = value.split(/\s*,\s*/).filter(Boolean)
        break
      case 'limit':
        if (/^\d+$/.test(value)) limitPerOrder = Number(value)
        break
      case 'condition':
        condition = value
        break
      default: {
        const promotion = parsePromotion(tag)
        if (promotion) promotions = [...(promotions ?? []), promotion]
        else if (isFlagTag(tag)) flags[tag] = true
      }
    }
  }
  return {
    brandInfo,
    tags: flags,
    // Without tags nobody knows whether the product can be returned.
    shipping: tags ? shipping : undefined,
    limitPerOrder,
    condition,
    promotions,
  }
}
