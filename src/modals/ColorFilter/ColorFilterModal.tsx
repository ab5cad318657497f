import { StyleSheet } from 'react-native'
import { Pager, TabBar, TopBar, useTabState } from '@/components'
import type { SetQuery } from '@/features/listing/refinement'
import { ColorHexPicker, colorPickerRoutes, PresetColorPicker } from '@/features/search/colorPicker'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { setQueryCustomColor, setQueryFilter } from '@/services/partner/query'
import { spacing } from '@/theme'
import { type RefinementValue, SearchFacet, type SwatchColor } from '@/types'

type Props = ModalProps & {
  /** The colors that the listing offers */
  colors?: RefinementValue[]
  /** The colors in force */
  selectedRefinements?: string[]
  setQuery: SetQuery
  /** Offers the preset colors alone. */
  hideColorHex?: boolean
  /** The custom color in force */
  initialColor?: string
  initialTab?: number
}

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.ColorFilter]: Props
  }
}

function ColorFilter({
  colors = [],
  selectedRefinements,
  setQuery,
  hideColorHex,
  initialColor,
  initialTab = 0,
  resolve,
}: Props) {
  const [tab, , setTab, pagerRef] = useTabState(colorPickerRoutes, initialTab)

  const applyPresets = (chosen: SwatchColor[]) => {
    setQuery(
      setQueryFilter(
        SearchFacet.color,
        chosen.flatMap(({ value }) => value ?? []),
      ),
    )
    resolve()
  }
  const applyCustomColor = (hex?: string) => {
    setQuery(setQueryCustomColor(hex))
    resolve()
  }
  const presets = (
    <PresetColorPicker
      offered={colors.map(({ value }) => value)}
      selected={selectedRefinements}
      onSubmit={applyPresets}
    />
  )
  return (
    <>
      <TopBar titleTx="filter.color" withGrabber withSeparator onPressLeftIcon={() => resolve()} />
      {hideColorHex ? (
        presets
      ) : (
        <>
          <TabBar
            routes={colorPickerRoutes}
            active={tab}
            onPress={setTab}
            maxFontSizeMultiplier={1}
            style={$colorFilter.tabs}
          />
          <Pager ref={pagerRef} initialPage={initialTab}>
            <ColorHexPicker
              initialColor={initialColor}
              onApply={applyCustomColor}
              onClear={() => (initialColor ? applyCustomColor() : resolve())}
            />
            {presets}
          </Pager>
        </>
      )}
    </>
  )
}

const $colorFilter = StyleSheet.create({ tabs: { marginTop: spacing.medium } })

export const ColorFilterModal = makeModal(ColorFilter)
