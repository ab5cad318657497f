import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, ButtonType } from '@/components/Button'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import type { CommerceData } from '@/types'
import type { ProductIndexSlotProps } from './commerceData'
import { nextPageLoader } from './nextPageLoader'

/** The end of a listing: how much of the result is shown, and the way to more. */
export function LoadMorePagination(slot: ProductIndexSlotProps) {
  const { commerceData, commerceDataLoading } = slot
  const [failedAt, setFailedAt] = useState<CommerceData>()
  const [askedAt, setAskedAt] = useState<CommerceData>()
  const loadMore = nextPageLoader(slot, () => setFailedAt(commerceData))
  const press = () => {
    setFailedAt(undefined)
    setAskedAt(commerceData)
    return loadMore()
  }
  const { products, total = 0, hasNextPage } = commerceData
  const shown = products.length
  if (!shown) return null
  return (
    <View style={$loadMorePagination.container}>
      {failedAt === commerceData && !commerceDataLoading && (
        <Text
          announced
          type="bodySmMedium"
          center
          tx="errorScreen.title"
          style={$loadMorePagination.failure}
        />
      )}
      <Text
        announced={askedAt && askedAt !== commerceData}
        type="bodySm"
        center
        tx="pagination.productCount"
        txOptions={{ shown, total }}
      />
      {hasNextPage && (
        <Button
          type={ButtonType.secondary}
          tx="pagination.loadMore"
          enableLoading
          loading={commerceDataLoading}
          onPress={press}
          style={$loadMorePagination.button}
        />
      )}
    </View>
  )
}

const $loadMorePagination = StyleSheet.create({
  // The round button that leads back to the top has its place below.
  container: { margin: spacing.medium, marginBottom: spacing.massive },
  // One line and no box, which would push the button out of view.
  failure: { color: colors.textError },
  button: { marginVertical: spacing.medium },
})
