import { ScreenName, useAppNavigation } from '@/navigation'
import type { OrderRecord } from '@/types'

export function useOpenOrder() {
  const { open } = useAppNavigation()
  return ({ resourceId }: OrderRecord) => open(ScreenName.OrderDetails, { orderId: resourceId })
}
