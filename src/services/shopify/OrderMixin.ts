import type { ImageArgs, OrderRecord } from '@/types'
import { readList } from '@/utils/answers'
import { reportError } from '@/utils/errors'
import { getOrderResId, resolveResourceId } from '@/utils/ids'
import { whilePresent } from '@/utils/presence'
import type { Base, Constructor } from './Base'
import { OrderListExpansions } from './config'
import { defaultProductImageArgs, imageTransform } from './imageArgs'
import { order as normalizeOrder } from './normalizers/order'
import type { SessionMixin } from './SessionMixin'
import { OrderNotFoundError } from './ShopifyAPIError'
import type { CustomerOrderHistoryQueryVariables, OrderFragment } from './sdk/generated/graphql'

type Session = InstanceType<ReturnType<typeof SessionMixin<Constructor<Base>>>>

export const OrderMixin = <T extends Constructor<Session>>(Parent: T) =>
  class extends Parent {
    /** All of the customer's orders, newest first. */
    async fetchOrders(pageSize = 250, args: ImageArgs = defaultProductImageArgs): Promise<OrderRecord[]> {
      const customerAccessToken = await this.requireToken('fetchOrders')
      const { orderList } = this.expansions
      const switches = this.productSwitches()
      const [name, orders] = await this._fetchAllOrders({
        customerAccessToken,
        first: pageSize,
        includeInventory: switches.includeInventory && orderList.has(OrderListExpansions.ProductInventory),
        includeProductTags: switches.includeProductTags && orderList.has(OrderListExpansions.ProductTags),
        includeStoreAvailability:
          switches.includeStoreAvailability && orderList.has(OrderListExpansions.ProductStoreAvailability),
        imageTransform: imageTransform(args),
      })
      return orders
        .flatMap((order) => {
          try {
            return [normalizeOrder(order, name, args)]
          } catch (error) {
            reportError(error)
            return []
          }
        })
        .reverse() // the service lists the oldest first
    }

    /** The customer's name, and the orders of this page and all later ones. */
    async _fetchAllOrders(
      variables: Omit<CustomerOrderHistoryQueryVariables, 'after'>,
      cursor?: string,
    ): Promise<[name: string, orders: OrderFragment[]]> {
      const goOn = whilePresent()
      const orders: OrderFragment[] = []
      const seen = new Set<string | undefined>()
      let after = cursor
      for (;;) {
        seen.add(after)
        const { customer } = await goOn(() =>
          this.asCustomer(
            'fetchOrders',
            (customerAccessToken) =>
              this.sdk.customerOrderHistory({ ...variables, customerAccessToken, after }),
            variables.customerAccessToken,
          ),
        )
        const edges = customer?.orders.edges ?? []
        orders.push(...readList(edges, ({ node }) => node))
        after = edges.at(-1)?.cursor
        if (!customer?.orders.pageInfo.hasNextPage || !after || seen.has(after)) {
          return [`${customer?.firstName ?? ''} ${customer?.lastName ?? ''}`, orders]
        }
      }
    }

    /** By number or global id. */
    async fetchOrder(id: string): Promise<OrderRecord> {
      const gid = resolveResourceId(id, 'Order')
      if (!gid) throw new OrderNotFoundError(`'${id}' is not a valid order ID`)
      // The service shows any order to anyone who knows its number, and a link may carry any number.
      const [{ node }, { customer }] = await Promise.all([
        this.sdk.orderDetailsById({ id: gid, ...this.productSwitches() }),
        this.asCustomer('fetchOrder', (customerAccessToken) =>
          this.sdk.customer({ customerAccessToken, ...this.customerSwitches() }),
        ),
      ])
      if (node?.__typename !== 'Order') throw new OrderNotFoundError()
      if (node.email && node.email.toLowerCase() === customer?.email?.toLowerCase())
        return normalizeOrder(node)
      // An order keeps the e-mail that it was placed with, and may have none.
      const [resourceId] = getOrderResId(node.id)
      const listed = (await this.fetchOrders()).find((order) => order.resourceId === resourceId)
      if (!listed) throw new OrderNotFoundError()
      return listed
    }
  }
