import { translate } from '@/i18n'
import type { RecentlyViewedProduct } from '@/store/recentlyViewed/recentlyViewedSlice'
import { Icon } from '../Icon'
import { MissingImage } from '../product/MissingImage'
import { ProductImage } from '../product/ProductImage'
import { Touchable } from '../Touchable'
import { RecentlyViewedStyles } from './styles'

type Props = { item: RecentlyViewedProduct; onItemPress: (item: RecentlyViewedProduct) => void }

export function RecentlyViewedItem({ item, onItemPress }: Props) {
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
