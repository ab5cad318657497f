import { Pager, TabBar, useTabState } from '@/components'
import type { FavoriteBrand } from '@/store/favorites'
import { BrandsTab } from './BrandsTab'
import { ProductsTab } from './ProductsTab'
import { favoritesRoutes } from './tabs'

type Props = { onPressProduct: (id: string) => void; onPressBrand: (brand: FavoriteBrand) => void }

export function FavoritesComponent({ onPressProduct, onPressBrand }: Props) {
  const [activeTab, , setTab, pagerRef] = useTabState(favoritesRoutes)
  return (
    <>
      <TabBar routes={favoritesRoutes} active={activeTab} onPress={setTab} />
      <Pager ref={pagerRef}>
        <ProductsTab onPressProduct={onPressProduct} />
        <BrandsTab onPressBrand={onPressBrand} />
      </Pager>
    </>
  )
}
