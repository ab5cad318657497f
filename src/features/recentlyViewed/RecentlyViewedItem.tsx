/*
 * Draws one product as a picture that is a single button, labelled with the product's title, and
 * hands the whole item to `onItemPress`. A luxe product gets a tag in the lower left corner; it is
 * positioned absolutely, so it takes no room from the picture.
 */
import { Icon } from '@/components/Icon'
import { Touchable } from '@/components/Touchable'
import { MissingImage, ProductImage } from '@/features/product/tile'
import { translate } from '@/i18n'
import type { RecentlyViewedProduct } from '@/store/recentlyViewed/recentlyViewedSlice'
import { RecentlyViewedStyles } from './styles'

type Props = { item: RecentlyViewedProduct; onItemPress: (item: RecentlyViewedProduct) => void }

export function RecentlyViewedItem({ item, onItemPress }: Props) {
  // Both a missing list and an empty one give undefined here. The substitute image has the same
  // 100 by 124 style, so the row keeps its shape.
  const picture = item.images?.[0]
  return (
    <Touchable
      accessibilityLabel={translate('a11y.product.openRecentProduct', { title: item.title })}
      onPress={() => onItemPress(item)}
      style={RecentlyViewedStyles.item}
    >
      {picture ? (
        <ProductImage product={item} source={picture} containerStyle={RecentlyViewedStyles.picture} />
      ) : (
        <MissingImage style={RecentlyViewedStyles.picture} />
      )}
      {item.brandInfo?.isLuxe && (
        <Icon
          icon="luxeTag"
          containerStyle={RecentlyViewedStyles.luxeTag}
          style={RecentlyViewedStyles.luxeTagIcon}
        />
      )}
    </Touchable>
  )
}
