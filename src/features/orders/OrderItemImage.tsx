import { type ReactNode, useState } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Photo } from '@/platform/photo'
import { colors } from '@/theme/colors'
import { imageAssets } from '@/theme/generated/pictures'
import type { ImageRef } from '@/types'

type Props = {
  source?: ImageRef
  /** Takes the place of a picture that is missing or has not come yet after a failure. */
  placeholder?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The picture of an order's line, whose product may have left the shop since. */
export function OrderItemImage({ source, placeholder, style }: Props) {
  // By its address: a list uses its rows again for other orders.
  const [failedUri, setFailedUri] = useState<string>()
  const uri = source?.uri
  const isMissing = !uri || uri === failedUri
  return (
    <View style={[isMissing && $orderItemImage.placeholder, style]}>
      {isMissing &&
        (placeholder ?? (
          <Image source={imageAssets.missingImage} resizeMode="contain" style={$orderItemImage.missing} />
        ))}
      {uri ? (
        // Goes on behind its placeholder: it may come later.
        <Photo
          uri={uri}
          alt={source.alt}
          contentFit="cover"
          fadeDuration={10}
          onLoad={() => setFailedUri(undefined)}
          onError={() => setFailedUri(uri)}
          style={isMissing && StyleSheet.absoluteFill}
        />
      ) : null}
      {!isMissing && <View style={$orderItemImage.shade} />}
    </View>
  )
}

const $orderItemImage = StyleSheet.create({
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.systemBackgroundSecondary,
  },
  missing: { width: '33%', height: '33%', tintColor: colors.textInactive },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: colors.productImageOverlay },
})
