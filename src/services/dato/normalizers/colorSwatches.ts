/*
 * Turns the color records of the CMS into a map from `value` to swatch. Colors the platform cannot
 * parse are dropped first, and the number left decides between a gradient and a plain color. Of
 * two records with the same `value` the later one wins.
 */
import { processColor } from 'react-native'
import type { SwatchColor, SwatchColorMap } from '@/types'
import { asNumber } from '@/utils/answers'
import { nonNullGuard } from '@/utils/lists'
import type { ColorSwatchesQuery } from '../sdk/generated/graphql'
import { cmsImage, given } from './cards'

type SwatchRecord = NonNullable<ColorSwatchesQuery['allColorSwatches']>[number]

/** An Android app ends at a gradient with a color that is none, or with less than two. */
const shownColor = (color: SwatchRecord['color']) =>
  color?.hex && processColor(color.hex) != null ? color.hex : undefined

function blend(record: SwatchRecord): Pick<SwatchColor, 'hexCode' | 'gradient'> {
  const { gradientColorA, gradientColorB, gradientColorC, gradientColorD } = record
  // `gradientColorA` switches the gradient on: without it the other three are ignored.
  if (!gradientColorA) return {}
  const [first, second, ...others] = [gradientColorA, gradientColorB, gradientColorC, gradientColorD]
    .map(shownColor)
    .filter(nonNullGuard)
  // Past this line there are at least two colors, so `colors.length - 1` below is never 0.
  if (!first || !second) return { hexCode: first }
  const colors = [first, second, ...others] as const
  // Nulls go before the pairing: a lone `locationB` of 0.5 falls to the first color, and the
  // others get 1. With no location at all, three colors stand at 0, 0.5 and 1.
  const locations = [record.locationA, record.locationB, record.locationC, record.locationD].filter(
    nonNullGuard,
  )
  const angle = asNumber(record.angle)
  return {
    gradient: {
      colors,
      locations: colors.map((_, index) =>
        locations.length > 0 ? (asNumber(locations[index]) ?? 1) : index / (colors.length - 1),
      ),
      angle,
      useAngle: Boolean(angle),
    },
  }
}

export function colorSwatch(record: SwatchRecord): SwatchColor {
  const { hexCode, gradient } = blend(record)
  return {
    title: given(record.title),
    value: given(record.value),
    hexCode: shownColor(record.color) ?? hexCode,
    image: cmsImage(record.image),
    gradient,
  }
}

/** Only colors that can be drawn. */
export const colorSwatches = ({ allColorSwatches }: ColorSwatchesQuery): SwatchColorMap =>
  Object.fromEntries(
    (allColorSwatches ?? [])
      .map(colorSwatch)
      .filter(({ hexCode, image, gradient }) => hexCode || image || gradient)
      .flatMap((swatch) => (swatch.value ? [[swatch.value, swatch]] : [])),
  )
