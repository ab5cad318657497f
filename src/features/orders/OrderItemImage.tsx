import { type ReactNode, useState } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Photo } from '@/platform/photo'
import { colors } from '@/theme/colors'
import { imageAssets } from '@/theme/generated/pictures'
import type { ImageRef } from '@/types'

type Props = {
  source?: ImageRef
  /** Takes the place of a picture that is missing or does not load. */
  placeholder?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The picture of an order's line, whose product may have left the shop since. */
export function OrderItemImage({ source, placeholder, style }: Props) {
  // By its address: a list uses its rows again for other orders.
  const [failedUri, setFailedUri] = useState<string>()
  const uri = source?.uri
  if (!uri || uri === failedUri) {
    return (
      <View style={[$orderItemImage.placeholder, style]}>
        {placeholder ?? (
          <Image source={imageAssets.missingImage} resizeMode="contain" style={$orderItemImage.missing} />
        )}
      </View>
    )
  }
  return (
    <View style={style}>
      <Photo
        uri={uri}
        alt={source.alt}
        contentFit="cover"
        fadeDuration={10}
        onError={() => setFailedUri(uri)}
      />
      <View style={$orderItemImage.shade} />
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
