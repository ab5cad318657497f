import { LoadFailure } from '@/components/LoadFailure'
import { ScreenLoader } from '@/components/ScreenLoader'
import { useColorSwatchCms } from '@/services/dato'
import type { SwatchColor, SwatchColorMap } from '@/types'
import { ColorSwatchPicker } from './ColorSwatchPicker'

type Props = {
  /** The values of the colors to choose among; all plain ones without it. */
  offered?: string[]
  /** The values of those that are chosen at the start */
  selected?: string[]
  onSubmit: (colors: SwatchColor[]) => void
  /** How many can be chosen; one more takes the place of the oldest. */
  presetLimit?: number
}

const findColors = (swatches: SwatchColorMap, values: string[]) =>
  values.flatMap((value) => (Object.hasOwn(swatches, value) ? (swatches[value] ?? []) : []))

// A picture stands for a pattern, not for a color.
const plainColors = (swatches: SwatchColorMap) => Object.values(swatches).filter(({ image }) => !image)

/** The editors' colors, to choose among them. */
export function PresetColorPicker({ offered, selected = [], ...picker }: Props) {
  const { value: swatches, error, refetch } = useColorSwatchCms()
  if (!swatches) return error ? <LoadFailure onRetry={refetch} /> : <ScreenLoader />
  return (
    <ColorSwatchPicker
      {...picker}
      colors={offered ? findColors(swatches, offered) : plainColors(swatches)}
      selectedRefinements={findColors(swatches, selected)}
    />
  )
}
