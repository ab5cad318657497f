import { WriteFailure } from '@/components/WriteFailure'
import { LoadingProductListItem, ProductListItem, ProductListSwipeAction } from '@/features/cart'
import { translate } from '@/i18n'
import { SwipeRow } from '@/platform/swipeRow'
import type { FavoriteProductEntry } from '@/types'
import { reportError } from '@/utils/errors'
import { titleWithBrand } from '@/utils/products'
import { useAPIResultState } from '@/utils/results'
import { FavoriteProductCTAs } from './FavoriteProductCTAs'
import { $favorites } from './styles'

type Props = {
  product: FavoriteProductEntry
  onPress: (id: string) => void
  onRemove: (id: string) => Promise<void>
  onAddToBag: () => void
}

export function FavoriteProduct({ product, onPress, onRemove, onAddToBag }: Props) {
  const [removal, run] = useAPIResultState<void>()
  const { id, brand, productData } = product
  const title = titleWithBrand(product.title, brand)
  const remove = () => run(onRemove(id)).catch(reportError)

  if (removal.loading) return <LoadingProductListItem />
  return (
    <>
      <SwipeRow renderRightActions={() => <ProductListSwipeAction onItemRemove={remove} />}>
        <ProductListItem
          product={productData}
          title={title}
          CTAComponent={<FavoriteProductCTAs product={productData} remove={remove} onAddToBag={onAddToBag} />}
          onPress={() => onPress(id)}
          onRemove={remove}
          removeCtaProps={{ accessibilityLabel: translate('a11y.product.favorites.remove', { title }) }}
        />
      </SwipeRow>
      {removal.error && <WriteFailure style={$favorites.rowFailure} />}
    </>
  )
}
