/*
 * Builds the swatch records of the catalog colors. Each carries a single hex, except `multi`,
 * which spreads the four stops and the angle of a gradient into the record.
 */
import type { CmsRecord } from '../types.ts'
import { catalogColors, tones } from '../world/goods.ts'

const kRainbow = ['red', 'yellow', 'green', 'blue']
/**
 * White is answered before the lookup in `tones`; a color missing there would throw on `.base`.
 */
const hexOf = (color: string) => ({ hex: color === 'white' ? '#FFFFFF' : tones[color]!.base })

const rainbow = () => {
  const [gradientColorA, gradientColorB, gradientColorC, gradientColorD] = kRainbow.map(hexOf)
  const locations = { locationA: 0, locationB: 0.35, locationC: 0.65, locationD: 1 }
  return { gradientColorA, gradientColorB, gradientColorC, gradientColorD, ...locations, angle: 135 }
}

/** One for each color of the catalog. */
export const colorRecords: CmsRecord[] = catalogColors.map((value) => ({
  id: `colorSwatch/${value}`,
  title: value[0]!.toUpperCase() + value.slice(1),
  value,
  ...(value === 'multi' ? rainbow() : { color: hexOf(value) }),
}))
