/*
 * Lets a shopper cancel or return an order. returnsPage offers one choice by the state of the
 * order, and its form posts the order id. cancel and startReturn test the condition again through
 * requestedOrder, because the time may have run out since the page was shown. Both answer with the
 * address where the form script goes next.
 */
import { refuse } from '../check.ts'
import type { Order } from '../types.ts'
import { findVariant } from '../world/products.ts'
import { html } from './html.ts'
import { lineList } from './lines.ts'
import { formField, goTo, missingPage, page, queryValue, type Route, type Visit } from './page.ts'

const kCancelTime = 30 * 60_000

export const returnsRoutes: Route[] = [
  { site: 'returns', path: '/', answer: returnsPage },
  { site: 'returns', path: '/started', answer: startedPage },
  { site: 'returns', method: 'POST', path: '/cancellations', answer: cancel },
  { site: 'returns', method: 'POST', path: '/returns', answer: startReturn },
]

const header = html`<header><span class="word">CORVANE</span><span class="quiet">Returns</span></header>`

/**
 * The order must be less than 30 minutes old: 29 minutes pass, exactly 30 do not. A canceled order
 * fails too, which keeps cancel from putting the same goods back into stock twice.
 */
const canCancel = (order: Order) => !order.canceledAt && Date.now() - Date.parse(order.placedAt) < kCancelTime

/**
 * An order whose returnUntil is null cannot be returned; otherwise the date must still lie ahead.
 */
const canReturn = (order: Order) =>
  !order.canceledAt && order.returnUntil !== null && Date.parse(order.returnUntil) > Date.now()

const returnable = (order: Order) => order.lines.filter((line) => !line.finalSale)

function returnsPage(visit: Visit) {
  const { sandbox } = visit
  const order = sandbox.world.orders.get(Number(queryValue(visit, 'orderId')))
  if (!order) return missingPage(visit)
  const form = (address: string, action: string) => html`<form data-send="${address}">
    <input type="hidden" name="orderId" value="${order.id}">
    <p role="alert"></p>
    <button type="submit" class="main">${action}</button>
  </form>`

  // The order of the checks decides: a fresh order may pass canReturn as well, but is offered the
  // cancellation only.
  const choice = () => {
    if (order.canceledAt) return html`<p>This order is canceled. Your money is on its way back.</p>`
    if (canCancel(order)) {
      return html`${lineList(sandbox, order.lines)}
        <p class="quiet">You can cancel an order within 30 minutes.</p>${form('/cancellations', 'Cancel order')}`
    }
    if (!canReturn(order)) return html`<p>The time for returns is over.</p>`
    if (returnable(order).length === 0) return html`<p>Nothing in this order can be returned.</p>`
    return html`${lineList(sandbox, returnable(order))}${form('/returns', 'Start return')}`
  }
  return page(visit, {
    title: `Order ${order.id}`,
    header,
    main: html`<h1>Order ${order.id}</h1>${choice()}`,
  })
}

/**
 * An unknown order and one whose time is over get the same refusal with 409.
 */
function requestedOrder(visit: Visit, isPossible: (order: Order) => boolean): Order {
  const order = visit.sandbox.world.orders.get(Number(formField(visit, 'orderId')))
  return order && isPossible(order) ? order : refuse('This is no longer possible', 409)
}

function cancel(visit: Visit) {
  const { world } = visit.sandbox
  const order = requestedOrder(visit, canCancel)
  order.canceledAt = new Date().toISOString()
  // The goods go back into stock; a variant that is no longer found is skipped.
  for (const { variant, quantity } of order.lines) {
    const found = findVariant(world, variant)
    if (found) found.variant.stock += quantity
  }
  world.revision += 1
  return goTo(`/?orderId=${order.id}`)
}

function startReturn(visit: Visit) {
  return goTo(`/started?orderId=${requestedOrder(visit, canReturn).id}`)
}

function startedPage(visit: Visit) {
  return page(visit, {
    title: 'Return started',
    header,
    main: html`<h1>Your return has started</h1><p>We have sent the label by e-mail. Put it on the parcel and drop it off within 14 days.</p>`,
  })
}
