import type { SwatchColor, SwatchColorMap, SwatchGradient } from '@/types'
import { nonNullGuard } from '@/utils/lists'
import type { ColorSwatchesQuery } from '../sdk/generated/graphql'
import { cmsImage, given } from './cards'

type SwatchRecord = NonNullable<ColorSwatchesQuery['allColorSwatches']>[number]

function gradient(record: SwatchRecord): SwatchGradient | undefined {
  const { gradientColorA, gradientColorB, gradientColorC, gradientColorD, angle } = record
  if (!gradientColorA) return undefined
  const colors = [gradientColorA, gradientColorB, gradientColorC, gradientColorD]
    .map((color) => color?.hex ?? '')
    .filter(Boolean)
  const locations = [record.locationA, record.locationB, record.locationC, record.locationD].filter(
    nonNullGuard,
  )
  return {
    colors,
    locations: colors.map((_, index) => locations[index] ?? 1),
    angle: given(angle),
    useAngle: Boolean(angle),
  }
}

export const colorSwatch = (record: SwatchRecord): SwatchColor => ({
  title: given(record.title),
  value: given(record.value),
  hexCode: given(record.color?.hex),
  image: cmsImage(record.image),
  gradient: gradient(record),
})

/** Only colors that can be drawn. */
export const colorSwatches = ({ allColorSwatches }: ColorSwatchesQuery): SwatchColorMap =>
  Object.fromEntries(
    (allColorSwatches ?? [])
      .map(colorSwatch)
      .filter(({ hexCode, image, gradient }) => hexCode || image || gradient)
      .flatMap((swatch) => (swatch.value ? [[swatch.value, swatch]] : [])),
  )
