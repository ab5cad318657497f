import { Image, View } from 'react-native'
import { Button, Text } from '@/components'
import { ShopCTA } from '@/features/cart'
import { ScreenName, useAppNavigation } from '@/navigation'
import { useAppSize } from '@/platform/appSize'
import { illustrations } from '@/theme'
import { $favorites } from './styles'
import { FavoritesTabKeys } from './tabs'

export function EmptyFavorites({ tab }: { tab: FavoritesTabKeys }) {
  const { open } = useAppNavigation()
  const { height } = useAppSize()
  const isBrands = tab === FavoritesTabKeys.BRANDS
  return (
    <View style={[$favorites.empty, { paddingBottom: height / 8 }]}>
      <Image source={illustrations.emptyFavorites} resizeMode="contain" style={$favorites.emptyPicture} />
      <Text
        center
        allowFontScaling={false}
        tx={isBrands ? 'favorites.brandEmpty' : 'favorites.productEmpty'}
      />
      {isBrands ? (
        <Button
          tx="favorites.findBrandsCTA"
          onPress={() => open(ScreenName.Brands)}
          style={$favorites.emptyButton}
        />
      ) : (
        <ShopCTA />
      )}
    </View>
  )
}
