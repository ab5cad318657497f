import { type ReactElement, use } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { EmptyState } from '@/components/EmptyState'
import { translate } from '@/i18n'
import { prioritizedRefinements } from '@/services/partner/normalizers/refinements'
import {
  convertRefinementsToFilterString,
  isImageSearchQueryType,
  resetQuery,
} from '@/services/partner/query'
import { colors } from '@/theme/colors'
import { illustrations } from '@/theme/generated/pictures'
import type { RefinementQuery } from '@/types'
import { isEqual } from '@/utils/isEqual'
import type { ProductIndexSlotProps } from './commerceData'
import { HeaderSettingsContext } from './listingContexts'

export type NoResultProps = ProductIndexSlotProps & {
  /** The finished header of the listing */
  HeaderComponent: ReactElement
}

/** Whether filters may be the reason that nothing is found: the page's own category counts as one, too. */
function isNarrowedDown(selected: RefinementQuery = {}, own: RefinementQuery = {}) {
  return Object.entries(selected).some(
    ([facet, choice]) =>
      convertRefinementsToFilterString({ [facet]: choice }) !== undefined &&
      (prioritizedRefinements.includes(facet.toLowerCase()) || !isEqual(choice, own[facet])),
  )
}

/** Says that nothing was found and, when filters may be the reason, offers to give them up. */
export function NoResult({ HeaderComponent, commerceData, productQuery, setQuery }: NoResultProps) {
  const { ownQuery, queryColor } = use(HeaderSettingsContext)
  const hasChosenColor = !isImageSearchQueryType(ownQuery) && ownQuery?.hexColor !== queryColor
  const isFiltered = hasChosenColor || isNarrowedDown(commerceData.selectedRefinements, ownQuery?.refinements)
  const isImageSearch = isImageSearchQueryType(productQuery)
  const keyword = isImageSearch ? undefined : productQuery.keyword
  const text =
    isFiltered || !keyword
      ? translate('productIndex.noResultsFound')
      : translate('productIndex.noResultsFoundFor', { keyword })
  return (
    <ScrollView style={$noResult.screen} contentContainerStyle={$noResult.container}>
      {(isFiltered || isImageSearch) && HeaderComponent}
      {/* On a narrow phone a line of its own would push the text's end out of the two lines. */}
      <EmptyState
        picture={illustrations.emptySearch}
        preferred
        numberOfLines={2}
        text={text.replace('\n', ' ')}
      >
        {isFiltered && (
          <Button
            type={ButtonType.primary}
            text={translate('productIndex.clearFilters').toUpperCase()}
            onPress={() => setQuery(resetQuery)}
            style={$noResult.reset}
          />
        )}
      </EmptyState>
    </ScrollView>
  )
}

const $noResult = StyleSheet.create({
  screen: { backgroundColor: colors.systemBackgroundPrimary },
  container: { flexGrow: 1 },
  reset: { width: 240 },
})
