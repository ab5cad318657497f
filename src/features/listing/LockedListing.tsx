import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FadingTopBar, kTopBarBaseHeight } from '@/components/FadingTopBar'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { spacing } from '@/theme/layout'
import { ProductIndexGhost } from './ProductIndexGhost'

/** Stands behind the sign-in sheet of a listing for members: nothing of it is loaded before they have signed in. */
export function LockedListing({ title }: { title?: string }) {
  const { pop } = useAppNavigation()
  const { top } = useSafeAreaInsets()
  return (
    <View style={{ paddingTop: top + kTopBarBaseHeight + spacing.medium }}>
      <FadingTopBar alwaysVisible onPressBack={pop} title={title} />
      <ProductIndexGhost />
    </View>
  )
}
