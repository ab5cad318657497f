import { startTransition, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CategoryCarousel, CollectionCarousel } from '@/features/catalog'
import { DealsBanner } from '@/features/deals'
import { LivestreamSpotlight } from '@/features/livestream'
import { NostoCarousel } from '@/features/product/tile'
import { LocalRecentlyViewed } from '@/features/recentlyViewed'
import { translate } from '@/i18n'
import { useDidAppearEvent } from '@/navigation'
import type { CommerceData } from '@/types'

type Props = {
  /** What the shopper might like */
  campaign?: CommerceData
  loading: boolean
}

/** Goods to look at for those who do not search. */
export function Discovery({ campaign, loading }: Props) {
  const title = campaign?.title || translate('shop.youMightLike')
  // The tab is made behind another one: what lies below its first screenful waits for the shopper.
  const [wasShown, setWasShown] = useState(false)
  useDidAppearEvent(() => startTransition(() => setWasShown(true)))
  return (
    <View>
      <CategoryCarousel style={$discovery.section} />
      <DealsBanner style={$discovery.section} />
      <CollectionCarousel containerStyle={$discovery.section} />
      {wasShown && (
        <>
          <LivestreamSpotlight containerStyle={$discovery.section} />
          <LocalRecentlyViewed showFullList containerStyle={$discovery.section} />
          <NostoCarousel
            campaign={campaign}
            loading={loading}
            title={title}
            accessibilityLabel={translate('a11y.carousels.recommendations', { title })}
            style={$discovery.section}
          />
        </>
      )}
    </View>
  )
}

const $discovery = StyleSheet.create({
  section: { marginBottom: 40 },
})
