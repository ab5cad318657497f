import { useState } from 'react'
import { FadingTopBarReanimated, LoadFailure, ScreenVisibleProvider, ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import {
  kUnlockOffers,
  makeScreen,
  type ScreenName,
  UnknownCustomer,
  useAppNavigation,
  useMembersGate,
  useRouteData,
} from '@/navigation'
import { findSeenProduct, findSeenVariant } from '@/store/seenProduct'
import type { PDPRouteParams } from '@/types'
import { PDPComponent } from './PDPComponent'
import { PDPComponentGhost } from './PDPComponentGhost'
import { PicturePreview } from './PicturePreview'
import { useProduct } from './useProduct'

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.PDP]: PDPRouteParams
  }
}

function PDPScreen() {
  const { productId, preselection } = useRouteData<PDPRouteParams>()
  const { pop } = useAppNavigation()
  const { product, isLoading, isNotFound, reload } = useProduct()
  const [preview] = useState(() => findSeenProduct(productId))
  const { tags } = product ?? preview ?? {}
  const access = useMembersGate(Boolean(tags?.private || tags?.siteDisplay), kUnlockOffers)
  const isHeldBack = access !== 'open'
  const [isPreviewInPage, setIsPreviewInPage] = useState(false)

  if (access === 'unknown') return <UnknownCustomer />
  if (isNotFound) {
    return (
      <ScreenWrapper disableScroll>
        <NotFoundComponent />
      </ScreenWrapper>
    )
  }
  return (
    <ScreenWrapper disableScroll>
      {/* It outlasts the change from skeleton to page, which would make the picture flicker. */}
      {!!preview?.images?.length && (isLoading || product) && !isHeldBack && !isPreviewInPage && (
        <PicturePreview product={preview} isCovered={!!product} />
      )}
      {product && !isHeldBack ? (
        <ScreenVisibleProvider>
          <PDPComponent
            product={product}
            preselection={preselection ?? findSeenVariant(product, preview)?.id}
            preview={preview}
            onPreviewLoad={() => setIsPreviewInPage(true)}
          />
        </ScreenVisibleProvider>
      ) : isLoading || product ? (
        <PDPComponentGhost handleGoBack={pop} preview={isHeldBack ? undefined : preview} />
      ) : (
        <>
          <FadingTopBarReanimated alwaysVisible onPressBack={pop} />
          <LoadFailure onRetry={reload} />
        </>
      )}
    </ScreenWrapper>
  )
}

export const PDP = makeScreen(PDPScreen, ['productId', 'title', 'nostoRef'])
