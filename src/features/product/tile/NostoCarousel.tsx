/*
 * Shows a campaign's products as a carousel under a header, a skeleton while they load, or nothing
 * when there are none. The wrapper's measured width sizes the skeleton, and props the component
 * does not use itself pass on to the carousel. A press goes to the caller's handler or else to the
 * navigator bound to the campaign.
 */
import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { SectionHeader } from '@/components/SectionHeader'
import { useNostoProductNavigator } from '@/navigation/openers'
import { spacing } from '@/theme/layout'
import type { CommerceData, ProductRecord } from '@/types'
import { useLayoutState } from '@/utils/hooks'
import { ProductCarousel, type ProductCarouselProps } from './ProductCarousel'
import { ProductCarouselGhost } from './ProductCarouselGhost'
import { kPipItemHeight } from './styles'

const kMaxProducts = 20

type Props = Omit<ProductCarouselProps, 'data' | 'onItemPress' | 'style'> & {
  /** What the recommendation service has for this place. */
  campaign?: CommerceData
  loading?: boolean
  title?: string
  /** Takes the place of the title; null leaves it out. */
  HeaderComponent?: ComponentProp
  /** Opens the page of the product when it is not given. */
  onItemPress?: (product: ProductRecord, campaign: CommerceData) => unknown
  style?: StyleProp<ViewStyle>
}

/** Recommended products under a title; nothing at all when there are none. */
export const NostoCarousel = memo(function NostoCarousel({
  campaign,
  loading,
  title,
  HeaderComponent,
  onItemPress,
  style,
  ...carousel
}: Props) {
  // The skeleton's blocks are half this width less a margin, clamped at 0 because a width still
  // unmeasured or very small would make them negative.
  const [{ width }, onLayout] = useLayoutState()
  const openProduct = useNostoProductNavigator(campaign)
  // A campaign of 25 products is cut to its first 20; a missing campaign gives an empty list.
  const products = campaign?.products.slice(0, kMaxProducts) ?? []
  // This return must stay below the hooks, since React needs the same hooks to run on each render.
  if (!loading && !products.length) return null

  const pressItem = (product: ProductRecord) => {
    if (!campaign) return
    // The caller's handler replaces the navigation; the two do not both run.
    if (onItemPress) onItemPress(product, campaign)
    else openProduct(product)
  }
  return (
    <View style={style} onLayout={onLayout}>
      {HeaderComponent === undefined ? (
        <NostoCarouselHeader title={title ?? campaign?.title ?? ''} />
      ) : (
        renderComponentProp(HeaderComponent)
      )}
      {loading ? (
        <ProductCarouselGhost height={kPipItemHeight} width={Math.max(0, width / 2 - spacing.extraLarge)} />
      ) : (
        <ProductCarousel {...carousel} data={products} onItemPress={pressItem} />
      )}
    </View>
  )
})

type HeaderProps = Pick<React.ComponentProps<typeof SectionHeader>, 'title' | 'ctaTitle' | 'onPressCta'>

export const NostoCarouselHeader = (props: HeaderProps) => (
  <SectionHeader {...props} style={$nostoCarouselHeader.container} />
)

const $nostoCarouselHeader = StyleSheet.create({
  container: { marginHorizontal: spacing.medium, marginBottom: spacing.medium },
})
