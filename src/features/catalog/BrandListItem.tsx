import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBrandFavorites } from '@/features/favorites/useBrandFavorites'
import { FavoriteIndicator, FavoriteIndicatorSize } from '@/features/product/tile/FavoriteIndicator'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { type BrandSummary, FavoriteSourceLocation } from '@/types'

export const kBrandListItemHeight = 64

type Props = { brand: BrandSummary; onPress?: (brand: BrandSummary) => unknown }

/** A brand's name with its heart. */
export function BrandListItem({ brand, onPress }: Props) {
  const { title } = brand
  const { hasInFavorites, addToFavorites, removeFromFavorites } = useBrandFavorites(
    FavoriteSourceLocation.BrandDirectory,
    brand,
  )
  return (
    <View style={$brandListItem.container}>
      <Touchable onPress={() => onPress?.(brand)} style={$brandListItem.name}>
        <Text
          type="brandLgMedium"
          uppercase
          allowFontScaling={false}
          numberOfLines={2}
          text={title}
          style={$brandListItem.title}
        />
      </Touchable>
      <FavoriteIndicator
        // A heart sends its choice after a pause, by when a list may have given the row to another brand.
        key={title}
        accessibilityLabel={translate(
          hasInFavorites ? 'a11y.brand.favorites.remove' : 'a11y.brand.favorites.add',
          { title },
        )}
        sizeType={FavoriteIndicatorSize.brandsList}
        spinnerOnRemove
        isFavorite={hasInFavorites}
        onAdd={addToFavorites}
        onRemove={removeFromFavorites}
      />
    </View>
  )
}

const $brandListItem = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    height: kBrandListItemHeight,
    marginHorizontal: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  name: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  title: { letterSpacing: 0.5 },
})
