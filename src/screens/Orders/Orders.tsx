import { LoadFailure, ScreenWrapper, WriteFailure } from '@/components'
import { useOpenOrder } from '@/features/orders'
import { makeScreen, useDidAppearEvent } from '@/navigation'
import { fetchAllOrders } from '@/store/account/accountActionFunctions'
import { selectCustomerId, selectOrders } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError } from '@/utils'
import { OrderList } from './OrderList'
import { OrdersGhost } from './OrdersGhost'
import { $orders } from './styles'

function OrdersScreen() {
  const customerId = useAppSelector(selectCustomerId)
  return (
    <ScreenWrapper disableScroll enableKeyAvoid>
      {customerId ? <OrderHistory /> : <OrdersGhost />}
    </ScreenWrapper>
  )
}

function OrderHistory() {
  const dispatch = useAppDispatch()
  const { value: orders, error } = useAppSelector(selectOrders)
  const openOrder = useOpenOrder()
  const reload = () => fetchAllOrders(dispatch).catch(reportError)
  useDidAppearEvent(reload)

  if (error && !orders?.length) return <LoadFailure onRetry={reload} />
  if (!orders) return <OrdersGhost />
  return (
    <>
      {error !== undefined && <WriteFailure style={$orders.failure} />}
      <OrderList orders={orders} onOrderPress={openOrder} onRefresh={reload} />
    </>
  )
}

export const Orders = makeScreen(OrdersScreen, [], true)
