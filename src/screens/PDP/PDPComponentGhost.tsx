import { Animated, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FadingTopBar, Ghost, GhostChild } from '@/components'
import { $pdpCarousel, pictureHeight } from '@/features/product/pictures'
import type { SeenProduct } from '@/store/seenProduct'
import { spacing } from '@/theme'
import { isIOS } from '@/utils/platform'
import { ProductHeadline } from './ProductHeadline'

type Props = {
  handleGoBack: () => void
  /** What is known of the product stands where the loaded page will show it. Its picture lies below. */
  preview?: SeenProduct
}

const notScrolled = new Animated.Value(0)
const kPictureHeight = isIOS ? 460 : $pdpCarousel.container.height

export function PDPComponentGhost({ handleGoBack, preview }: Props) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[$pdpGhost.container, { paddingTop: top }]}>
      <FadingTopBar scrollY={notScrolled} onPressBack={handleGoBack} />
      {preview?.images?.length ? (
        <View style={{ height: pictureHeight(preview.brandInfo?.isLuxe) }} />
      ) : (
        <Ghost>
          <GhostChild height={kPictureHeight} width="100%" />
        </Ghost>
      )}
      {preview?.price ? (
        <ProductHeadline product={preview} />
      ) : (
        <Ghost gap={spacing.small} containerStyle={$pdpGhost.lines}>
          <GhostChild height={26} width={`${800 / 9}%`} />
          <GhostChild height={20} width="50%" />
          <GhostChild height={20} width={`${200 / 3}%`} />
          <GhostChild height={20} width="50%" />
          <GhostChild height={20} width="75%" />
        </Ghost>
      )}
      <Ghost>
        <GhostChild height={300} width="100%" />
      </Ghost>
    </View>
  )
}

const $pdpGhost = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  lines: { paddingHorizontal: spacing.medium, paddingVertical: 20 },
})
