import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/components'
import { ProductGrid } from '@/features/product/tile'
import { type TxKey, translate } from '@/i18n'
import { useFindSimilarNavigator, useNostoProductNavigator } from '@/navigation'
import type { CommerceData } from '@/types'
import { $emptyList } from './styles'

/** What the recommendation service has for the places of a page */
export type Campaigns = Partial<Record<string, CommerceData>>

type Props = {
  campaign?: CommerceData
  loading?: boolean
  /** For a campaign without a title of its own */
  titleTx: TxKey
  /** Above the products */
  children: ReactNode
}

/** Fills an empty list with products that the shopper may like. */
export function RecommendedGrid({ campaign, loading, titleTx, children }: Props) {
  const openProduct = useNostoProductNavigator(campaign)
  const findSimilar = useFindSimilarNavigator()
  const hasProducts = Boolean(campaign?.products.length)
  return (
    <ProductGrid
      data={campaign?.products}
      loading={loading}
      onItemPress={(product) => openProduct(product)}
      onFindSimilar={findSimilar}
      ListHeaderComponent={
        <>
          {children}
          {!loading && hasProducts && (
            <Text
              type="h3"
              accessibilityRole="header"
              text={campaign?.title || translate(titleTx)}
              style={$emptyList.title}
            />
          )}
        </>
      }
      ListFooterComponent={<View style={$emptyList.footer} />}
    />
  )
}
