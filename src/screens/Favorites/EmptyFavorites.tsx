import { Button, EmptyState } from '@/components'
import { ShopCTA } from '@/features/cart'
import { ScreenName, useAppNavigation } from '@/navigation'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { illustrations } from '@/theme'
import { $favorites } from './styles'
import { FavoritesTabKeys } from './tabs'

export function EmptyFavorites({ tab }: { tab: FavoritesTabKeys }) {
  const { open } = useAppNavigation()
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isBrands = tab === FavoritesTabKeys.BRANDS
  return (
    <EmptyState
      // A guest is about to get the sign-in form above it.
      announced={isLoggedIn}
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
