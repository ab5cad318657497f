/*
 * Answers two lookups around returns, the last return date of an order and the contact details of
 * a seller, with 404 for an unknown id.
 */
import { refuse } from '../check.ts'
import type { Routes } from '../routes.ts'

export const returnsRoutes: Routes = {
  'GET /returns/orders/:orderId/return-boundary'(_, { world }, { orderId = '' }) {
    const order = world.orders.get(Number(orderId)) ?? refuse(`There is no order ${orderId}`, 404)
    // Without a return date the field is left out instead of being sent as null.
    return { body: order.returnUntil === null ? {} : { maxReturnDate: order.returnUntil } }
  },

  'GET /returns/shops/:shopId'(_, { world }, { shopId = '' }) {
    const seller = world.sellers.get(shopId) ?? refuse(`There is no seller ${shopId}`, 404)
    const { id, email, city, provinceCode } = seller
    return { body: { name: id, email, addresses: city ? [{ city, provinceCode }] : [] } }
  },
}
