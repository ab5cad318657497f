import { ContainerKeys } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { useStorageItem } from '@/utils/useStorageItem'
import { DiscoverGrid } from './DiscoverGrid'
import { QuizBanner } from './QuizBanner'
import { useQuickView } from './useQuickView'

/** The second page of Home. `isShown`: whether it is the one in view. */
export function Discover({ isShown }: { isShown: boolean }) {
  const showQuickView = useQuickView(isShown)
  const [isHelpDismissed, isHelpLoading, setHelpDismissed] = useStorageItem<boolean>(
    ContainerKeys.DismissedDiscoverFeedMessage,
  )
  const showTooltip = !isHelpLoading && !isHelpDismissed

  const handleProductTap = (productId: string) => {
    if (showTooltip) setHelpDismissed(true)
    showQuickView(productId).catch(reportError)
  }
  return (
    <DiscoverGrid
      handleProductTap={handleProductTap}
      showTooltip={showTooltip}
      ListHeaderComponent={QuizBanner}
      isShown={isShown}
    />
  )
}
