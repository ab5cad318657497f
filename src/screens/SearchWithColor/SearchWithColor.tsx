import { StyleSheet } from 'react-native'
import { Pager, ScreenWrapper, TabBar, useTabState } from '@/components'
import { ColorHexPicker, colorPickerRoutes, PresetColorPicker } from '@/features/search/colorPicker'
import { makeScreen, useSearchByColorHex, useSearchByColorPreset } from '@/navigation'
import { spacing } from '@/theme'

function SearchWithColorScreen() {
  const [tab, , setTab, pagerRef] = useTabState(colorPickerRoutes)
  const searchByHex = useSearchByColorHex()
  const searchByPreset = useSearchByColorPreset()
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
        <PresetColorPicker presetLimit={1} onSubmit={searchByPreset} />
      </Pager>
    </ScreenWrapper>
  )
}

const $searchWithColor = StyleSheet.create({
  tabs: { marginTop: spacing.medium, marginBottom: spacing.extraSmall },
})

export const SearchWithColor = makeScreen(SearchWithColorScreen)
