import { useEffect, useState } from 'react'
import { LayoutAnimation, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native'
import { airship } from '@/analytics'
import { ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { LockedListing, ProductIndex } from '@/features/listing'
import { type ProductIndexRouteParams, readRouteParams } from '@/features/listing/routeParams'
import { translate } from '@/i18n'
import {
  makeScreen,
  ScreenName,
  UnknownCustomer,
  useAppNavigation,
  useProductNavigator,
  useRouteData,
} from '@/navigation'
import { useAuthenticatedProductIndex } from '@/navigation/useAuthenticatedProductIndex'
import { resolveCollectionConfig } from '@/store/productIndex'
import { isMembersCollection } from '@/store/productIndex/isMembersCollection'
import { colors, spacing } from '@/theme'
import type { CollectionCardItem } from '@/types'
import { reportError } from '@/utils/errors'
import { CollectionPickerCarousel } from './CollectionPickerCarousel'

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.CollectionProductIndex]: ProductIndexRouteParams
  }
}

const kCollapseAt = 100
/** At most so much lower is the collapsed picker, as a part of its width. */
const kShrinkage = 0.21
const kCollapseAnimation = { ...LayoutAnimation.Presets.easeInEaseOut, duration: 150 }
const kWithoutLuxeToggle = ['luxe-all', 'curated-for-you']

/** The products of one collection, under a picker that leads to the others without leaving the screen. */
function CollectionProductIndexScreen() {
  const opening = useRouteData<ProductIndexRouteParams>()
  const route = readRouteParams(opening)
  const openProduct = useProductNavigator()
  const { push } = useAppNavigation()
  // A link may open this very page again, with parameters of its own: then its collection is shown, not the picked one.
  const [picked, setPicked] = useState<{ categoryId: string; opening: object }>()
  const categoryId = picked?.opening === opening ? picked.categoryId : route.categoryId
  const [scrolledToTop, setScrolledToTop] = useState(true)
  // What a link asks for holds for its own collection alone.
  const shown: ProductIndexRouteParams = categoryId === route.categoryId ? route : { categoryId }
  const [isLoggedIn, , access] = useAuthenticatedProductIndex(categoryId, shown.loginRequired)
  const config = resolveCollectionConfig(shown, isLoggedIn)

  useEffect(() => {
    if (categoryId) airship.trackBrowsedCollection(categoryId).catch(reportError)
  }, [categoryId])

  const followOffset = (offset: number) => {
    const isAtTop = offset < kCollapseAt
    if (isAtTop === scrolledToTop) return
    LayoutAnimation.configureNext(kCollapseAnimation)
    setScrolledToTop(isAtTop)
  }
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const range = contentSize.height - layoutMeasurement.height
    // The list grows as the picker shrinks. A short one would slide back and open the picker again.
    const mayCollapse = range - kShrinkage * layoutMeasurement.width >= kCollapseAt
    if (mayCollapse || !scrolledToTop) followOffset(contentOffset.y)
  }
  const pick = ({ collectionId }: CollectionCardItem) => {
    if (isMembersCollection(collectionId) && !isLoggedIn) {
      // On a page of its own: it goes when a guest does not sign in.
      push(ScreenName.CollectionProductIndex, { categoryId: collectionId })
      return
    }
    followOffset(0)
    setPicked({ categoryId: collectionId, opening })
  }

  if (!config) return <NotFoundComponent />
  if (access === 'unknown') return <UnknownCustomer />
  if (access === 'closed') {
    return (
      <ScreenWrapper disableScroll>
        <LockedListing title={translate('common.collections')} />
      </ScreenWrapper>
    )
  }
  return (
    <ScreenWrapper disableScroll>
      <ProductIndex
        title={translate('common.collections')}
        listingKey={config.categoryId}
        query={config.query}
        ownQuery={config.ownQuery}
        linkFilters={shown.filters}
        dataSource={config.dataSource}
        hideLuxeToggle={kWithoutLuxeToggle.includes(config.categoryId)}
        onPressItem={openProduct}
        FloatingHeaderComponent={
          <CollectionPickerCarousel
            selectedCollection={config.categoryId}
            onPressItem={pick}
            collapsed={!scrolledToTop}
            style={$picker.frame}
            collapsedStyle={$picker.raised}
          />
        }
        gridProps={{ onScroll }}
      />
    </ScreenWrapper>
  )
}

export const CollectionProductIndex = makeScreen(CollectionProductIndexScreen, ['categoryId'])

const $picker = StyleSheet.create({
  frame: {
    zIndex: 100,
    paddingVertical: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.bordersLight,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  raised: { borderBottomWidth: 0, boxShadow: '0 2px 2px rgba(0, 0, 0, 0.14)' },
})
