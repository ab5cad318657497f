import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { BackToTopComponent } from '@/components'
import { BrandListItem, kBrandListItemHeight } from '@/features/catalog'
import { selectFavoriteBrands } from '@/store/favorites'
import { useAppSelector } from '@/store/store'
import { spacing, utilityStyles } from '@/theme'
import type { BrandSummary } from '@/types'
import { DirectoryLetterIndex } from './DirectoryLetterIndex'
import { NoFavoriteBrands } from './NoFavoriteBrands'
import { groupData, kFavoriteLetter, requestedSection, type SectionRequest } from './sections'

type Props = {
  brandsList: BrandSummary[]
  /** Of the section shown; the first one stands in for a letter that is not there. */
  letter?: string
  onLetterChange: (letter?: string) => void
  onBrandPress?: (brand: BrandSummary) => void
}

/** All brands, one initial at a time. */
export function BrandsDirectory({ brandsList, letter, onLetterChange, onBrandPress }: Props) {
  const list = useRef<FlashListRef<BrandSummary>>(null)
  const sections = useSections(brandsList)
  const letters = sections.map(({ key }) => key)
  const activeIndex = letter && letters.includes(letter) ? letters.indexOf(letter) : 0
  const section = sections[activeIndex]

  const backToTop = () => list.current?.scrollToOffset({ offset: 0, animated: false })
  const goToSection = (request: SectionRequest) => {
    const index = requestedSection(request, activeIndex, letters.length)
    if (index !== activeIndex) backToTop()
    onLetterChange(letters[index])
  }
  return (
    <View style={utilityStyles.flex}>
      <DirectoryLetterIndex letters={letters} activeIndex={activeIndex} onLetterPress={goToSection} />
      <FlashList
        ref={list}
        data={section?.brands ?? []}
        keyExtractor={({ title }) => title}
        renderItem={({ item }) => <BrandListItem brand={item} onPress={onBrandPress} />}
        ListEmptyComponent={section?.key === kFavoriteLetter ? NoFavoriteBrands : undefined}
        // A favorite stands under its letter too, and must not pull the new section to its place.
        maintainVisibleContentPosition={{ disabled: true }}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={$brandsDirectory.rows}
      />
      <View style={$brandsDirectory.backToTop}>
        <BackToTopComponent backToTop={backToTop} />
      </View>
    </View>
  )
}

function useSections(brandsList: BrandSummary[]) {
  const showsFavorites = useFeatureFlag(FeatureFlagKey.SHOW_FAVORITES_IN_DIRECTORY, false)
  const { value: favorites } = useAppSelector(selectFavoriteBrands)
  const sections = groupData(brandsList)
  if (!showsFavorites) return sections
  const brands = Object.values(favorites ?? {}).map((entry) => ({
    id: entry.brandId,
    title: entry.originalName,
  }))
  return [{ key: kFavoriteLetter, brands }, ...sections]
}

const $brandsDirectory = StyleSheet.create({
  // The last name can be scrolled clear of the round button, which stands beside the hearts.
  rows: { paddingBottom: kBrandListItemHeight },
  backToTop: { position: 'absolute', right: spacing.massive, bottom: spacing.medium },
})
