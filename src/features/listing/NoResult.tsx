import type { ReactElement } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { prioritizedRefinements } from '@/services/partner/normalizers/refinements'
import { isImageSearchQueryType, resetQuery } from '@/services/partner/query'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import type { ProductIndexSlotProps } from './commerceData'

export type NoResultProps = ProductIndexSlotProps & {
  /** The finished header of the listing */
  HeaderComponent: ReactElement
}

/** Says that nothing was found and, when filters may be the reason, offers to give them up. */
export function NoResult({ HeaderComponent, commerceData, productQuery, setQuery }: NoResultProps) {
  const isFiltered = Object.keys(commerceData.selectedRefinements ?? {}).some((facet) =>
    prioritizedRefinements.includes(facet.toLowerCase()),
  )
  const isImageSearch = isImageSearchQueryType(productQuery)
  const keyword = isImageSearch ? undefined : productQuery.keyword
  const text =
    isFiltered || !keyword
      ? translate('productIndex.noResultsFound')
      : translate('productIndex.noResultsFoundFor', { keyword })
  return (
    <ScrollView style={$noResult.screen} contentContainerStyle={$noResult.container}>
      {(isFiltered || isImageSearch) && HeaderComponent}
      <View style={$noResult.content}>
        <Text center preferred numberOfLines={2} text={text} style={$noResult.label} />
        {isFiltered && (
          <Button
            type={ButtonType.primary}
            text={translate('productIndex.clearFilters').toUpperCase()}
            onPress={() => setQuery(resetQuery)}
            style={$noResult.reset}
          />
        )}
      </View>
    </ScrollView>
  )
}

const $noResult = StyleSheet.create({
  screen: { backgroundColor: colors.systemBackgroundPrimary },
  container: { flexGrow: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  label: { marginBottom: spacing.large },
  reset: { width: 240 },
})
