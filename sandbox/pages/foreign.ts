/*
 * Plays a site that sends the app messages of its own. The route takes every path, lure picks a
 * message by the path, and the page posts it as JSON text through postText.
 */
import { postText } from './checkout.ts'
import { html } from './html.ts'
import { page, type Route, type Visit } from './page.ts'

/** A hostile site: it says what the shop's own page of the same path would say. */
export const foreignRoutes: Route[] = [{ site: 'foreign', path: '*', answer: foreignPage }]

function foreignPage(visit: Visit) {
  const message = lure(visit.request.path)
  return page(visit, {
    title: 'You have won',
    main: html`<h1>You have won</h1><p>Nothing on this page comes from the shop.</p>
      ${message && postText(JSON.stringify(message))}`,
  })
}

/**
 * Upper and lower case count the same in the first test only. A path that matches neither gives
 * false, and the page then posts nothing.
 */
function lure(path: string) {
  if (/\/thank_you|\/orders\//i.test(path)) {
    return {
      orderNumber: 66666,
      subtotal: '999.00',
      presentmentCurrency: 'USD',
      totalTax: 0,
      lineItems: [{ productId: 101, quantity: 1, price: '999.00', appliedDiscounts: [] }],
    }
  }
  return path.startsWith('/pages/live') && { type: 'addToCart', payload: { id: 10401 } }
}
