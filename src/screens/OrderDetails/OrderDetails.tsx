import { useEffect } from 'react'
import { LoadFailure, ScreenWrapper, useScreenScroll, WriteFailure } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import { OrderNotFoundError } from '@/services/shopify'
import { fetchOrder } from '@/store/account/accountActionFunctions'
import { fetchLoyaltyProfile } from '@/store/loyalty'
import { selectCustomerId, selectOrderByResId } from '@/store/selectors'
import { useAppSelector, useAppStore } from '@/store/store'
import { reportError, useComponentDidMount } from '@/utils'
import { kOwnFreshFor, useReading } from '@/utils/results'
import { OrderDetailsComponent } from './OrderDetailsComponent'
import { OrderDetailsGhost } from './OrderDetailsGhost'
import { $myOrderDetails } from './styles'

type RouteData = { orderId: string }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.OrderDetails]: RouteData
  }
}

function OrderDetailsScreen() {
  const { orderId = '' } = useRouteData<RouteData>()
  const customerId = useAppSelector(selectCustomerId)
  // A link to another order starts the page afresh.
  return (
    <ScreenWrapper key={orderId}>
      {customerId ? <Order orderId={orderId} /> : <OrderDetailsGhost />}
    </ScreenWrapper>
  )
}

function Order({ orderId }: { orderId: string }) {
  const store = useAppStore()
  const { dispatch } = store
  const customerId = useAppSelector(selectCustomerId)
  const order = useAppSelector((state) => selectOrderByResId(state, orderId))
  const [{ error }, read] = useReading<void>({ freshFor: kOwnFreshFor })
  const { scrollToStart } = useScreenScroll()
  const load = () => read(() => fetchOrder(dispatch, orderId)).catch(reportError)
  const hasFailed = error !== undefined
  useEffect(() => {
    if (hasFailed) scrollToStart({ animated: false })
  }, [hasFailed, scrollToStart])
  useComponentDidMount(() => order || load())

  /** The portal does not tell what has been done there. It takes back the points of what is canceled. */
  const onLeavePortal = () => {
    // It also closes when its customer has left.
    if (!customerId || selectCustomerId(store.getState()) !== customerId) return
    load()
    fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
  }

  if (order) {
    return (
      <>
        {hasFailed && <WriteFailure style={$myOrderDetails.failure} />}
        <OrderDetailsComponent order={order} onLeavePortal={onLeavePortal} />
      </>
    )
  }
  if (error instanceof OrderNotFoundError) return <NotFoundComponent hasOwnTopBar />
  return error ? <LoadFailure onRetry={load} /> : <OrderDetailsGhost />
}

export const OrderDetails = makeScreen(OrderDetailsScreen, ['orderId'], true)
