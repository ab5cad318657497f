import type { ChosenVariant } from '@/store/productOptions'
import type { ProductRecord } from '@/types'

/** The color as the commerce service names the option. */
const kColor = 'Color'

/** Which of the product's pictures shows the chosen variant; the first one when none does. */
export function findVariantPage({ images, variants = [] }: ProductRecord, chosen?: ChosenVariant) {
  const color = chosen?.optionValues.find(({ name }) => name === kColor)?.value ?? ''
  const variant = chosen?.id ? chosen : variants.find(({ title }) => title?.includes(color))
  const uri = variant?.images?.[0]?.uri
  return Math.max(
    0,
    images.findIndex((image) => image.uri === uri),
  )
}
