import { useEffect } from 'react'
import { LoadFailure, ScreenWrapper, useScreenScroll, WriteFailure } from '@/components'
import { NotFoundComponent } from '@/components/NotFound'
import { makeScreen, type ScreenName, useRouteData } from '@/navigation'
import { OrderNotFoundError } from '@/services/shopify'
import { fetchOrder } from '@/store/account/accountActionFunctions'
import { selectCustomerId, selectOrderByResId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError, useComponentDidMount } from '@/utils'
import { useAPIResultState } from '@/utils/results'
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
  // A sign-in, or a link to another order, starts the page afresh.
  return (
    <ScreenWrapper key={`${customerId} ${orderId}`}>
      {customerId ? <Order orderId={orderId} /> : <OrderDetailsGhost />}
    </ScreenWrapper>
  )
}

function Order({ orderId }: { orderId: string }) {
  const dispatch = useAppDispatch()
  const order = useAppSelector((state) => selectOrderByResId(state, orderId))
  const [{ error }, run] = useAPIResultState<void>()
  const { scrollToStart } = useScreenScroll()
  const load = () => run(fetchOrder(dispatch, orderId)).catch(reportError)
  const hasFailed = error !== undefined
  useEffect(() => {
    if (hasFailed) scrollToStart({ animated: false })
  }, [hasFailed, scrollToStart])
  useComponentDidMount(() => order || load())

  if (order) {
    return (
      <>
        {hasFailed && <WriteFailure style={$myOrderDetails.failure} />}
        <OrderDetailsComponent order={order} onBackFromPortal={load} />
      </>
    )
  }
  if (error instanceof OrderNotFoundError) return <NotFoundComponent hasOwnTopBar />
  return error ? <LoadFailure onRetry={load} /> : <OrderDetailsGhost />
}

export const OrderDetails = makeScreen(OrderDetailsScreen, ['orderId'], true)
