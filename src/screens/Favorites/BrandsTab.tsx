import { FlashList } from '@shopify/flash-list'
import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components'
import { BrandListItem, kBrandListItemHeight } from '@/features/catalog'
import { favoriteBrandCompare } from '@/features/favorites'
import { type FavoriteBrand, fetchFavoriteBrands, selectFavoriteBrands } from '@/store/favorites'
import { useAppSelector } from '@/store/store'
import { MissingFavorites } from './MissingFavorites'
import { $favorites } from './styles'
import { FavoritesTabKeys } from './tabs'

export function BrandsTab({ onPressBrand }: { onPressBrand: (brand: FavoriteBrand) => void }) {
  const list = useAppSelector(selectFavoriteBrands)
  const brands = Object.values(list.value ?? {})
    .sort(favoriteBrandCompare)
    .map(({ brandId, originalName }) => ({ id: brandId, title: originalName }))

  if (brands.length === 0) {
    return (
      <MissingFavorites
        tab={FavoritesTabKeys.BRANDS}
        list={list}
        fetchList={fetchFavoriteBrands}
        ghost={<BrandsGhost />}
      />
    )
  }
  return (
    <FlashList
      data={brands}
      keyExtractor={({ title }) => title}
      renderItem={({ item }) => <BrandListItem brand={item} onPress={onPressBrand} />}
      contentContainerStyle={$favorites.brands}
    />
  )
}

const BrandsGhost = () => (
  <Ghost containerStyle={$favorites.brands}>
    {[160, 110, 190].map((width) => (
      <View key={width} style={[$favorites.brandGhost, { height: kBrandListItemHeight }]}>
        <GhostChild width={width} height={20} />
      </View>
    ))}
  </Ghost>
)
