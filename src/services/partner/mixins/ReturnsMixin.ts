import { pathSegment } from '@/utils/http'
import type { Base, Constructor } from '../Base'
import { assertSuccessfulPartnerResponse, wrapFailure } from '../failures'
import { type ReturnBoundary, type ReturnsShop, returnBoundary, returnsShop } from '../normalizers/returns'

export const ReturnsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    fetchReturnBoundary(orderId: string): Promise<ReturnBoundary> {
      return wrapFailure('/returns/orders/:orderId/return-boundary', async () => {
        const path = `/returns/orders/${pathSegment(orderId)}/return-boundary`
        const response = await this.request('GET', path)
        assertSuccessfulPartnerResponse(response)
        return returnBoundary(response.data)
      })
    }

    fetchReturnsShop(shopId: string): Promise<ReturnsShop> {
      return wrapFailure('/returns/shops/:shopId', async () => {
        const response = await this.request('GET', `/returns/shops/${pathSegment(shopId)}`)
        assertSuccessfulPartnerResponse(response)
        return returnsShop(response.data, shopId)
      })
    }
  }
