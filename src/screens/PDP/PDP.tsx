import { useState } from 'react'
import { FadingTopBarReanimated, LoadFailure, ScreenVisibleProvider, ScreenWrapper } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { makeScreen, useAppNavigation, useRouteData } from '@/navigation'
import { findSeenProduct } from '@/store/seenProduct'
import type { PDPRouteParams } from '@/types'
import { PDPComponent } from './PDPComponent'
import { PDPComponentGhost } from './PDPComponentGhost'
import { useMembersGate } from './useMembersGate'
import { useProduct } from './useProduct'

function PDPScreen() {
  const { productId, preselection } = useRouteData<PDPRouteParams>()
  const { pop } = useAppNavigation()
  const { product, isLoading, isNotFound, reload } = useProduct()
  const [preview] = useState(() => findSeenProduct(productId))
  const isHeldBack = useMembersGate(product ?? preview)

  if (isNotFound) {
    return (
      <ScreenWrapper disableScroll>
        <NotFoundComponent />
      </ScreenWrapper>
    )
  }
  return (
    <ScreenWrapper disableScroll>
      {product && !isHeldBack ? (
        <ScreenVisibleProvider>
          <PDPComponent product={product} preselection={preselection} preview={preview} />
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
