import { type StyleProp, View, type ViewStyle } from 'react-native'
import { SectionHeader } from '@/components/SectionHeader'
import { ProductCarousel } from '@/features/product/tile/ProductCarousel'
import { translate } from '@/i18n'
import { ScreenName, useAppNavigation, useProductNavigator } from '@/navigation'
import { selectFavoriteProducts } from '@/store/favorites'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { $homeScreen } from '../styles'

const kFewest = 4
const kMost = 20

/** A member's favorites that can be bought, once there are enough to fill a row. */
export function HomeFavoritesCarousel({ style }: { style?: StyleProp<ViewStyle> }) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const { value: favorites } = useAppSelector(selectFavoriteProducts)
  const { push } = useAppNavigation()
  const openProduct = useProductNavigator()

  const products = Object.values(favorites ?? {})
    .flatMap(({ productData }) => (productData?.available ? [productData] : []))
    .slice(0, kMost)
  if (!isLoggedIn || products.length < kFewest) return null
  return (
    <View style={style}>
      <SectionHeader
        title={translate('home.yourFavorites')}
        ctaTitle={translate('common.viewAll')}
        onPressCta={() => push(ScreenName.Favorites)}
        style={$homeScreen.sectionHeader}
      />
      <ProductCarousel
        data={products}
        accessibilityLabel={translate('a11y.carousels.favoriteProductsCarousel')}
        onItemPress={(product) => openProduct(product)}
      />
    </View>
  )
}
