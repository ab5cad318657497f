import { useScrollToTop } from '@react-navigation/native'
import type { FlashListRef } from '@shopify/flash-list'
import { isValidElement, type ReactElement, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Grid, type GridRow, LoadFailure } from '@/components'
import type { ComponentProp } from '@/components/renderComponentProp'
import { BrandCardBox, BrandSpotlightBox, DesignerCategoryBox } from '@/features/catalog'
import { useAppNavigation } from '@/navigation'
import { spacing } from '@/theme'
import type { BrandCardItem } from '@/types'
import { BrandsGridHeader } from './BrandsGridHeader'
import { DesignersGridGhost, StoresGridGhost } from './ghosts'

type Props = {
  brandCards: BrandCardItem[]
  loading?: boolean
  /** Given when the cards could not be loaded */
  onRetry?: () => unknown
  isDesigners?: boolean
  title?: string
  onViewAll?: () => void
  HeaderComponent?: ComponentProp
  FooterComponent?: ReactElement
}

/** Brand cards in two columns, with the spotlight about halfway down. */
export function BrandsGrid({
  brandCards,
  loading,
  onRetry,
  isDesigners,
  title,
  onViewAll,
  HeaderComponent,
  FooterComponent,
}: Props) {
  const { push } = useAppNavigation()
  const list = useRef<FlashListRef<GridRow<BrandCardItem>>>(null)
  useScrollToTop(list)
  const { Card, Ghost, $grid } = isDesigners ? kDesigners : kBrands
  const cards = brandCards.filter((card) => !card.isSpotlight)
  const spotlight = brandCards.find((card) => card.isSpotlight)
  const spotlightRow = Math.ceil(cards.length / 4)
  const open = (card: BrandCardItem) => push(card.url)

  return (
    <Grid
      gridListRef={list}
      data={cards}
      insertRows={
        spotlight && {
          [spotlightRow]: <BrandSpotlightBox brandCard={spotlight} onPress={open} style={$grid.spotlight} />,
        }
      }
      renderItem={({ item }) =>
        isValidElement(item) ? item : <Card brandCard={item} onPress={open} style={$grid.card} />
      }
      ListHeaderComponent={
        <BrandsGridHeader
          HeaderInsertComponent={HeaderComponent}
          title={title}
          onViewAll={onViewAll}
          style={$grid.header}
        />
      }
      ListEmptyComponent={loading ? <Ghost /> : onRetry && <LoadFailure onRetry={onRetry} style={$failure} />}
      ListFooterComponent={<View style={$grid.footer}>{FooterComponent}</View>}
      contentContainerStyle={$grid.content}
    />
  )
}

/** Whatever the gap between the cards, all begins 16 from the screen's edge. */
const gridStyles = (margin: number, aroundSpotlight: number) =>
  StyleSheet.create({
    content: { paddingHorizontal: spacing.medium - margin },
    header: { marginHorizontal: margin, marginBottom: spacing.medium - margin },
    card: { margin },
    spotlight: { marginHorizontal: margin, marginVertical: aroundSpotlight },
    footer: { marginHorizontal: margin },
  })

const kBrands = { Card: BrandCardBox, Ghost: StoresGridGhost, $grid: gridStyles(spacing.tiny, 20) }
const kDesigners = {
  Card: DesignerCategoryBox,
  Ghost: DesignersGridGhost,
  $grid: gridStyles(spacing.extraSmall, spacing.medium),
}

const { $failure } = StyleSheet.create({
  $failure: { paddingTop: spacing.huge, paddingBottom: spacing.large },
})
