import { StyleSheet } from 'react-native'
import { Pager, ScreenWrapper, TabBar, useTabState } from '@/components'
import { ColorHexPicker, ColorSwatchPicker, colorPickerRoutes } from '@/features/search/colorPicker'
import { makeScreen, useSearchByColorHex, useSearchByColorPreset } from '@/navigation'
import { useColorSwatchCms } from '@/services/dato'
import { spacing } from '@/theme'

function SearchWithColorScreen() {
  const [tab, , setTab, pagerRef] = useTabState(colorPickerRoutes)
  const { value: swatches } = useColorSwatchCms()
  const searchByHex = useSearchByColorHex()
  const searchByPreset = useSearchByColorPreset()
  // A picture stands for a pattern, not for a color.
  const plainColors = Object.values(swatches ?? {}).filter(({ image }) => !image)
  return (
    <ScreenWrapper disableScroll>
      <TabBar
        routes={colorPickerRoutes}
        active={tab}
        onPress={setTab}
        maxFontSizeMultiplier={1}
        style={$searchWithColor.tabs}
      />
      <Pager ref={pagerRef}>
        <ColorHexPicker onApply={searchByHex} />
        <ColorSwatchPicker colors={plainColors} presetLimit={1} onSubmit={searchByPreset} />
      </Pager>
    </ScreenWrapper>
  )
}

const $searchWithColor = StyleSheet.create({
  tabs: { marginTop: spacing.medium, marginBottom: spacing.extraSmall },
})

export const SearchWithColor = makeScreen(SearchWithColorScreen)
