import { memo } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { Icon, IconSize } from '@/components/Icon'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import type { FacetMeta } from './facetMeta'

const kIconSize = 12

type Props = {
  facetId: string
  label: string
  isSelected: boolean
  representsFacets?: FacetMeta['represents']
  colorSwatch?: string
  onLayout?: (event: LayoutChangeEvent) => void
  onPress: (facetId: string) => void
  onClear: (facetId: string, representsFacets?: string[]) => void
}

/** Shows what is chosen of a facet, opens its filter and, with the button in it, gives the choice up. */
export const RefinementFacet = memo(function RefinementFacet({
  facetId,
  label,
  isSelected,
  representsFacets,
  colorSwatch,
  onLayout,
  onPress,
  onClear,
}: Props) {
  return (
    // The clear button stands beside the chip, not in it: a button inside a button is hidden from screen readers.
    <View onLayout={onLayout}>
      <Touchable
        accessibilityLabel={translate('a11y.product.filter', { title: label })}
        hitSlop={kReach}
        onPress={() => onPress(facetId)}
        style={[$refinementFacet.chip, isSelected && $refinementFacet.selected]}
      >
        {colorSwatch && <View style={[$refinementFacet.swatch, { backgroundColor: colorSwatch }]} />}
        <Text type={isSelected ? 'bodySmMedium' : 'bodySm'} text={label} style={$refinementFacet.label} />
        {isSelected ? (
          <View style={$refinementFacet.icon} />
        ) : (
          <Icon icon="arrowDown" sizePreset={IconSize.small} />
        )}
      </Touchable>
      {isSelected && (
        <Touchable
          accessibilityLabel={translate('a11y.product.clearFilter', { title: label })}
          activeOpacity={0.5}
          hitSlop={kClearReach}
          onPress={() => onClear(facetId, representsFacets)}
          style={$refinementFacet.clear}
        >
          <Icon icon="clearIconDark" style={$refinementFacet.icon} />
        </Touchable>
      )}
    </View>
  )
})

const kReach = { top: 3, bottom: 3 }
const kClearReach = { top: 7, bottom: 7, left: 11, right: 16 }

const $refinementFacet = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.extraSmall,
    minHeight: 38,
    paddingHorizontal: spacing.medium,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.bordersPrimary,
  },
  selected: {
    justifyContent: 'space-between',
    minWidth: 84, // a choice as short as "M" stays as easy to press as the button beside it
    backgroundColor: colors.buttonBackground,
    borderColor: colors.buttonBackground,
  },
  label: { textTransform: 'capitalize' },
  swatch: { width: 14, height: 14, borderRadius: 7 },
  icon: { width: kIconSize, height: kIconSize },
  clear: { position: 'absolute', top: 0, right: spacing.medium + 1, bottom: 0, justifyContent: 'center' },
})
