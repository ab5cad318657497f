import type { VariantRecord } from '@/types'
import { closestColor, hexToRGB } from '@/utils/colors'

/** The variant in the color that the shopper looks for: a hex color, or the name of one. */
export function preselectedColorVariant(variants?: VariantRecord[], selectedColor?: string) {
  if (!variants || !selectedColor) return undefined
  const rgb = hexToRGB(selectedColor)
  if (!rgb) {
    return variants.find(({ optionValues }) =>
      optionValues.some(({ value }) => value.includes(selectedColor)),
    )
  }
  const [, index] = closestColor(
    rgb,
    variants.map(({ colorHex }) => colorHex),
  )
  return variants[index]
}
