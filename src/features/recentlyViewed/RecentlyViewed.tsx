import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { type TxKey, translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import type { RecentlyViewedProduct } from '@/store/recentlyViewed/recentlyViewedSlice'
import type { CommerceData } from '@/types'
import { dataKeyExtractor } from '@/utils/lists'
import { RecentlyViewedGhost } from './RecentlyViewedGhost'
import { RecentlyViewedItem } from './RecentlyViewedItem'
import { kItemGap, kItemWidth, RecentlyViewedStyles } from './styles'

/** A list from the recommendation service, or the one that the device remembers. */
export type RecentlyViewedCampaign = Pick<CommerceData, 'title' | 'fullCategoryId'> & {
  products: RecentlyViewedProduct[]
}

export type RecentlyViewedProps = {
  campaign?: RecentlyViewedCampaign
  loading?: boolean
  /** Otherwise the first product is left out: it is the one on screen. */
  showFullList?: boolean
  /** Global ids of products that are never shown */
  excludedProducts?: readonly string[]
  title?: TxKey
  onPress?: (product: RecentlyViewedProduct, campaign: RecentlyViewedCampaign) => unknown
  containerStyle?: StyleProp<ViewStyle>
}

/** A row of small product pictures; nothing at all when there are none to show. */
export function RecentlyViewed({
  campaign,
  loading,
  showFullList,
  excludedProducts = [],
  title,
  onPress,
  containerStyle,
}: RecentlyViewedProps) {
  const { width } = useAppSize()
  const products = (campaign?.products ?? [])
    .slice(showFullList ? 0 : 1)
    .filter(({ id }) => !excludedProducts.includes(id))
  if (loading ? campaign?.products.length === 0 : products.length === 0) return null

  return (
    <View style={containerStyle}>
      {products.length > 0 && (
        <Text
          type="h3"
          accessibilityRole="header"
          text={title ? translate(title) : campaign?.title || translate('recentlyViewed.header')}
          style={RecentlyViewedStyles.title}
        />
      )}
      {loading ? (
        <RecentlyViewedGhost />
      ) : (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          data={products}
          initialNumToRender={Math.ceil(width / (kItemWidth + kItemGap))}
          windowSize={3}
          keyExtractor={dataKeyExtractor}
          renderItem={({ item }) => (
            <RecentlyViewedItem
              item={item}
              onItemPress={(product) => campaign && onPress?.(product, campaign)}
            />
          )}
          contentContainerStyle={RecentlyViewedStyles.content}
        />
      )}
    </View>
  )
}
