import { StyleSheet, View } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { Text } from '@/components/Text'
import { isImageSearchQueryType } from '@/services/partner/query'
import { spacing } from '@/theme/layout'
import type { ProductIndexSlotProps } from './commerceData'
import { useLoadMore } from './useLoadMore'

/** The end of a listing: how much of the result is shown, and the way to more. */
export function LoadMorePagination(slot: ProductIndexSlotProps) {
  const { commerceData, commerceDataLoading, productQuery } = slot
  const loadMore = useLoadMore(slot)
  const { products, total = 0 } = commerceData
  const shown = products.length
  if (!shown) return null
  // A search by photo has no other page.
  const hasMore = shown < total && !isImageSearchQueryType(productQuery)
  return (
    <View style={$loadMorePagination.container}>
      <Text type="bodySm" center tx="pagination.productCount" txOptions={{ shown, total }} />
      {hasMore && (
        <Button
          type={ButtonType.secondary}
          tx="pagination.loadMore"
          enableLoading
          loading={commerceDataLoading}
          onPress={loadMore}
          style={$loadMorePagination.button}
        />
      )}
    </View>
  )
}

const $loadMorePagination = StyleSheet.create({
  container: { margin: spacing.medium },
  button: { marginVertical: spacing.medium },
})
