import { pathSegment } from '@/utils/http'
import type { Base, Constructor } from '../Base'
import { assertSuccessfulPartnerResponse, wrapFailure } from '../failures'

/** The last day on which an order can be returned; absent when it cannot. */
export type ReturnBoundary = { maxReturnDate?: string }
export type ReturnsShop = {
  name: string
  email: string
  addresses: { city: string; provinceCode: string }[]
}

export const ReturnsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    fetchReturnBoundary(orderId: string): Promise<ReturnBoundary> {
      return wrapFailure('/returns/orders/:orderId/return-boundary', async () => {
        const path = `/returns/orders/${pathSegment(orderId)}/return-boundary`
        const response = await this.request('GET', path)
        assertSuccessfulPartnerResponse(response)
        return response.data
      })
    }

    fetchReturnsShop(shopId: string): Promise<ReturnsShop> {
      return wrapFailure('/returns/shops/:shopId', async () => {
        const response = await this.request('GET', `/returns/shops/${pathSegment(shopId)}`)
        assertSuccessfulPartnerResponse(response)
        return response.data
      })
    }
  }
