import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { useFindSimilarNavigator, useProductNavigator } from '@/navigation'
import type { ProductRecord } from '@/types'

/** What a deal's tile does, in the grid and in a carousel alike. */
export function useTileActions() {
  const openProduct = useProductNavigator()
  const asModal = useFeatureFlag(FeatureFlagKey.SHOW_FIND_SIMILAR_MODAL, true)
  const onFindSimilar = useFindSimilarNavigator(false, asModal)
  return { onItemPress: (product: ProductRecord) => openProduct(product), onFindSimilar }
}
