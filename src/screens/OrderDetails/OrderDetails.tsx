import { useEffect, useEffectEvent } from 'react'
import { LoadFailure, ScreenWrapper, useScreenScroll, WriteFailure } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import { OrderNotFoundError } from '@/services/shopify'
import { fetchOrder, outdateOrder } from '@/store/account/accountActionFunctions'
import { useCustomerRecord } from '@/store/customerRecords'
import { fetchLoyaltyProfile } from '@/store/loyalty'
import { selectCustomerId, selectOrderByResId } from '@/store/selectors'
import { useAppSelector, useAppStore } from '@/store/store'
import { reportError } from '@/utils'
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
  // The store holds the order itself.
  const load = async () => {
    await fetchOrder(dispatch, orderId)
    return true
  }
  const [{ error }, reload] = useCustomerRecord(['order', orderId], load, { isOnDemand: true })
  const read = useEffectEvent(() => reload())
  useEffect(() => {
    // The store also forgets it with a session, after which its customer may be back.
    if (!order || order.isOutdated) read()
  }, [order])
  const { scrollToStart } = useScreenScroll()
  const hasFailed = error !== undefined
  useEffect(() => {
    if (hasFailed) scrollToStart({ animated: false })
  }, [hasFailed, scrollToStart])

  /** The portal does not tell what has been done there. It takes back the points of what is canceled. */
  const onLeavePortal = () => {
    // It also closes when its customer has left.
    if (!customerId || selectCustomerId(store.getState()) !== customerId) return
    outdateOrder(dispatch, orderId)
    fetchLoyaltyProfile(dispatch, customerId).catch(reportError)
  }

  if (order) {
    return (
      <>
        {hasFailed && <WriteFailure style={$myOrderDetails.failure} />}
        <OrderDetailsComponent
          order={order}
          isOutdated={order.isOutdated === true && !hasFailed}
          onLeavePortal={onLeavePortal}
        />
      </>
    )
  }
  if (error instanceof OrderNotFoundError) return <NotFoundComponent hasOwnTopBar />
  return error ? <LoadFailure onRetry={reload} /> : <OrderDetailsGhost />
}

export const OrderDetails = makeScreen(OrderDetailsScreen, ['orderId'], true)
