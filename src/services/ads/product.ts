import type { ProductRecord, VariantRecord } from '@/types'
import { makeCurrencyFromAmount } from '@/utils/money'
import { parsePromotion } from '@/utils/productTags'
import { isTrending } from '../partner/normalizers/product'

/** A paid placement; only what is read of it. */
export type SponsoredProductDocument = {
  ProductID: number
  Title: string
  Handle?: string
  Brand?: string
  Images: string[]
  Price: number
  CompareAtPrice?: number | null
  Discount?: number | null
  Variants: { variantId: number | string; Size?: string | null; Color?: string | null; Price: number }[]
  PromoList?: string[] | null
  ProductCondition?: string | null
  TopSeller?: boolean | null
  OneDayPageViewVelocity?: number | null
}

const variant = ({ variantId, Size, Color, Price }: SponsoredProductDocument['Variants'][number]) => {
  const optionValues: VariantRecord['optionValues'] = []
  if (Size) optionValues.push({ name: 'Size', value: Size })
  if (Color) optionValues.push({ name: 'Color', value: Color })
  return { id: String(variantId), optionValues, price: makeCurrencyFromAmount(Price) }
}

/** The id stays the bare number that the service sends. */
export const product = (document: SponsoredProductDocument): ProductRecord => ({
  id: String(document.ProductID),
  title: document.Title,
  handle: document.Handle,
  vendorId: document.Brand,
  images: document.Images.map((uri) => ({ uri })),
  price: makeCurrencyFromAmount(document.Price) as ProductRecord['price'],
  originalPrice: makeCurrencyFromAmount(document.CompareAtPrice),
  priceDiscount: document.Discount ?? undefined,
  variants: document.Variants.map(variant),
  promotions: document.PromoList?.flatMap((text) => parsePromotion(text) ?? []),
  brandInfo: { brand: document.Brand },
  condition: document.ProductCondition ?? undefined,
  tags: {
    isAd: true,
    ...(document.TopSeller && { bestSeller: true }),
    ...(isTrending(document.OneDayPageViewVelocity) && { trendingToday: true }),
  },
})
