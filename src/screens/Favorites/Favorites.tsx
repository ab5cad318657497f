import { ScreenWrapper } from '@/components'
import { makeScreen, useBrandNavigator, useProductNavigator } from '@/navigation'
import { FavoritesComponent } from './FavoritesComponent'

function FavoritesScreen() {
  const openProduct = useProductNavigator()
  const openBrand = useBrandNavigator()
  return (
    <ScreenWrapper disableScroll>
      <FavoritesComponent
        onPressProduct={(id) => openProduct({ id, title: '' })}
        onPressBrand={({ title }) => openBrand(title)}
      />
    </ScreenWrapper>
  )
}

export const Favorites = makeScreen(FavoritesScreen, [], true)
