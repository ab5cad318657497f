import { StyleSheet, View } from 'react-native'
import { NostoCarousel } from '@/features/product/tile'
import { LocalRecentlyViewed } from '@/features/recentlyViewed'
import { translate } from '@/i18n'
import { spacing } from '@/theme'
import type { CommerceData } from '@/types'

type Props = {
  /** What the shopper might like */
  campaign?: CommerceData
  loading: boolean
}

/** Goods to look at for those who do not search. */
export function Discovery({ campaign, loading }: Props) {
  const title = campaign?.title || translate('shop.youMightLike')
  return (
    <View style={$discovery.container}>
      <LocalRecentlyViewed showFullList containerStyle={$discovery.section} />
      <NostoCarousel
        campaign={campaign}
        loading={loading}
        title={title}
        accessibilityLabel={`${title} Nosto Carousel`}
        style={$discovery.section}
      />
    </View>
  )
}

const $discovery = StyleSheet.create({
  container: { paddingTop: spacing.medium },
  section: { marginBottom: 40 },
})
