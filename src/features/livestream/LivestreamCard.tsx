import { Image, StyleSheet, View } from 'react-native'
import { $button } from '@/components/Button'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { Photo } from '@/platform/photo'
import { colors } from '@/theme/colors'
import { imageAssets } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import type { LivestreamSpotlightContent } from '@/types'

/** Announces a live show and opens its page. It keeps its own distance from the edges. */
export function LivestreamCard({ title, description, image, datetime, cta }: LivestreamSpotlightContent) {
  const { open } = useAppNavigation()
  return (
    <Touchable onPress={() => open(ScreenName.LivestreamWebView)} style={$livestreamCard.container}>
      <View style={$livestreamCard.row}>
        <View style={$livestreamCard.picture}>
          <Photo uri={image.uri} contentFit="cover" />
        </View>
        <View style={$livestreamCard.texts}>
          <Image source={imageAssets.kvoLive} resizeMode="contain" style={$livestreamCard.logo} />
          <Text type="bodyMedium" text={title} />
          <Text type="caption" secondary text={datetime ?? ''} />
          <Text type="bodySm" numberOfLines={2} text={description} style={$livestreamCard.description} />
        </View>
      </View>
      {/* Only the look of a button: the card is the control, and must not hold a second one. */}
      <View style={$button.wrapper}>
        <Text text={cta} style={[$button.text, $button.textPrimary]} />
      </View>
    </Touchable>
  )
}

const $livestreamCard = StyleSheet.create({
  container: { gap: spacing.medium, marginHorizontal: spacing.medium },
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: {
    width: '40%',
    aspectRatio: 9 / 16,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.productImageOverlay,
  },
  texts: { width: '60%', paddingLeft: spacing.medium },
  logo: { height: 24, maxWidth: '100%', marginBottom: spacing.medium },
  description: { marginTop: spacing.extraSmall },
})
