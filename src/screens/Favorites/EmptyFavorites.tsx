import { Button, EmptyState } from '@/components'
import { ShopCTA } from '@/features/cart'
import { ScreenName, useAppNavigation } from '@/navigation'
import { illustrations } from '@/theme'
import { $favorites } from './styles'
import { FavoritesTabKeys } from './tabs'

export function EmptyFavorites({ tab }: { tab: FavoritesTabKeys }) {
  const { open } = useAppNavigation()
  const isBrands = tab === FavoritesTabKeys.BRANDS
  return (
    <EmptyState
      picture={illustrations.emptyFavorites}
      allowFontScaling={false}
      tx={isBrands ? 'favorites.brandEmpty' : 'favorites.productEmpty'}
    >
      {isBrands ? (
        <Button
          tx="favorites.findBrandsCTA"
          onPress={() => open(ScreenName.Brands)}
          style={$favorites.emptyButton}
        />
      ) : (
        <ShopCTA />
      )}
    </EmptyState>
  )
}
