/*
 * Feeds the products kept in the store to `RecentlyViewed` under a fixed heading, and opens the
 * one that is pressed.
 */
import { translate } from '@/i18n'
import { useNostoProductNavigator } from '@/navigation/openers'
import { selectRecentlyViewed } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { RecentlyViewed, type RecentlyViewedProps } from './RecentlyViewed'

/** The products that were last looked at on this device. */
export function LocalRecentlyViewed(props: Omit<RecentlyViewedProps, 'campaign' | 'loading' | 'onPress'>) {
  const { value: products, loading } = useAppSelector(selectRecentlyViewed)
  const openProduct = useNostoProductNavigator()
  // Without products there is no campaign: the row then shows its placeholder while loading and
  // nothing afterwards.
  const campaign = products && { title: translate('recentlyViewed.header'), products }
  return <RecentlyViewed {...props} campaign={campaign} loading={loading} onPress={openProduct} />
}
