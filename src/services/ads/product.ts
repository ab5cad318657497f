import type { ProductRecord, SelectedOption, VariantRecord } from '@/types'
import { asId, asList, asNumber, asText, readList, readTexts, required, type Served } from '@/utils/answers'
import { getProductResId } from '@/utils/ids'
import { makeCurrencyFromAmount } from '@/utils/money'
import { productFlags } from '@/utils/productFlags'
import { getPromos } from '../partner/normalizers/product'

function variant({ variantId, Size, Color, Price }: Served): VariantRecord {
  const [size, color] = [asText(Size), asText(Color)]
  const optionValues: SelectedOption[] = []
  if (size) optionValues.push({ name: 'Size', value: size })
  if (color) optionValues.push({ name: 'Color', value: color })
  return {
    id: required(asId(variantId), 'variantId'),
    optionValues,
    price: makeCurrencyFromAmount(Price),
  }
}

/** A paid placement. Its id stays the bare number that the service sends. */
export function product(served: Served): ProductRecord {
  const brand = asText(served.Brand)
  return {
    id: required(getProductResId(asId(served.ProductID))[0], 'ProductID'),
    title: asText(served.Title) ?? '',
    handle: asText(served.Handle),
    vendorId: brand,
    images: readTexts(required(asList(served.Images), 'Images')).flatMap((uri) => (uri ? { uri } : [])),
    price: makeCurrencyFromAmount(served.Price) as ProductRecord['price'],
    originalPrice: makeCurrencyFromAmount(served.CompareAtPrice),
    priceDiscount: asNumber(served.Discount),
    variants: readList(required(asList(served.Variants), 'Variants'), variant),
    promotions: getPromos(served.PromoList),
    brandInfo: { brand },
    condition: asText(served.ProductCondition),
    tags: productFlags(served, 'inAds'),
  }
}
