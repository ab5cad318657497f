import { refuse } from '../check.ts'
import { cartByKey, placeOrder, restrictedBrands } from '../commerce/orders.ts'
import { bestCode, cartTotals, codePercentage, orderTotals, pricedLines } from '../commerce/totals.ts'
import type { Cart, Customer, Order, World } from '../types.ts'
import { findVariant, fullTitle } from '../world/products.ts'
import { type Html, html, money, script } from './html.ts'
import { lineList } from './lines.ts'
import { formField, goTo, missingPage, page, queryValue, type Route, type Visit } from './page.ts'
import { creditChoices } from './rewards.ts'

const kStates =
  'AL AK AZ AR CA CO CT DE DC FL GA HI ID IL IN IA KS KY LA ME MD MA MI MN MS MO MT NE NV NH NJ NM NY NC ND OH OK OR PA RI SC SD TN TX UT VT VA WA WV WI WY'

export const checkoutRoutes: Route[] = [
  { site: 'checkout', path: '/checkouts/:key', answer: checkoutPage },
  { site: 'checkout', method: 'POST', path: '/checkouts/:key', answer: order },
  {
    site: 'checkout',
    method: 'POST',
    path: '/checkouts/:key/totals',
    answer: (visit) => ({ body: totals(visit, requireCart(visit)).html }),
  },
  { site: 'checkout', path: '/checkouts/:key/thank_you', answer: confirmationPage },
  { site: 'checkout', path: '/orders/:id', answer: orderPage },
]

const header = html`<header><span class="word">CORVANE</span><span class="quiet">Secure checkout</span></header>`

const findCart = ({ sandbox, params }: Visit) => cartByKey(sandbox.world, params.key ?? '')

/** The cart as its page shows it: what is put into it while an order is being made belongs to the next one. */
function requireCart(visit: Visit): Cart {
  const cart = findCart(visit) ?? refuse('This checkout has ended', 404)
  const lines = formField(visit, 'lines')
  return lines ? { ...cart, lines: JSON.parse(lines) } : cart
}

function customerByToken(world: World, token: string | undefined): Customer | undefined {
  const session = world.customerTokens.get(token ?? '')
  return session && Date.parse(session.expiresAt) > Date.now()
    ? world.customers.get(session.customer)
    : undefined
}

function checkoutPage(visit: Visit) {
  const { sandbox, request } = visit
  const cart = findCart(visit)
  if (!cart) return endedPage(visit)

  const token = request.headers['x-shopify-customer-access-token']
  const customer = customerByToken(sandbox.world, token)
  const address = customer?.addresses.find((candidate) => candidate.preferred)
  const credits = creditChoices(customer, cartTotals(sandbox.world, cart).subtotal)
  const restricted = [request.query.shipStateRestriction ?? []].flat().filter(Boolean)
  const shop = sandbox.site('shop')

  return page(visit, {
    title: 'Checkout',
    header,
    main: html`
      <h1>${customer ? `Hi ${customer.firstName}` : 'Checkout'}</h1>
      ${
        !customer &&
        html`<nav class="links"><a href="${shop}/account/login">Log in</a><a href="${shop}/account/register">Create account</a></nav>`
      }
      ${restricted.length > 0 && html`<p role="alert">Not shipped to your state: ${restricted.join(', ')}</p>`}
      <section aria-label="Items">${lineList(sandbox, pricedLines(sandbox.world, cart))}</section>
      <h2>Delivery</h2>
      <form data-send="/checkouts/${cart.key}">
        <input type="hidden" name="customerToken" value="${customer ? token : ''}">
        <input type="hidden" name="lines" value="${JSON.stringify(cart.lines)}">
        <label>Email<input name="email" type="email" autocomplete="email" value="${customer?.email}"></label>
        ${address && html`<p>${address.firstName} ${address.lastName}<br>${address.address1}<br>${address.city} ${address.zip}</p>`}
        <label>State<input name="state" list="states" autocomplete="address-level1" value="${address?.province}"></label>
        <datalist id="states">${kStates.split(' ').map((state) => html`<option value="${state}">`)}</datalist>
        <h2>Savings</h2>
        <div class="row">
          <label>Discount code<input name="code" autocomplete="off"></label>
          <button type="button" id="apply">Apply</button>
        </div>
        ${credits.length > 0 && creditFields(credits)}
        <div id="totals" aria-live="polite">${totals(visit, cart)}</div>
        <p role="alert"></p>
        <button type="submit" class="main">Place order</button>
      </form>
      ${totalsScript(cart.key)}`,
  })
}

const creditFields = (credits: number[]) => html`<fieldset>
  <legend>Rewards</legend>
  <label class="choice"><input type="radio" name="credit" value="" checked>No reward</label>
  ${credits.map((dollars) => html`<label class="choice"><input type="radio" name="credit" value="${dollars}">$${dollars} off</label>`)}
</fieldset>`

const totalsScript = (key: string) => script`
{
  const form = document.querySelector('form')
  const update = async () => {
    const body = new URLSearchParams(new FormData(form))
    const response = await fetch('/checkouts/' + ${key} + '/totals', { method: 'POST', body })
    if (response.ok) document.querySelector('#totals').innerHTML = await response.text()
  }
  document.querySelector('#apply').addEventListener('click', update)
  for (const choice of form.querySelectorAll('[name=credit]')) choice.addEventListener('change', update)
  form.elements.code.addEventListener('keydown', (event) => {
    if (event.key !== 'Enter') return
    event.preventDefault()
    update()
  })
}`

/** What the shopper has filled in, as far as it changes the price. */
function terms(visit: Visit, cart: Cart) {
  const { world } = visit.sandbox
  const customer = customerByToken(world, formField(visit, 'customerToken'))
  const code = formField(visit, 'code').toUpperCase()
  const codes = code ? [...cart.codes, code] : cart.codes
  const credit = Number(formField(visit, 'credit'))
  if (credit && !creditChoices(customer, cartTotals(world, cart).subtotal).includes(credit)) {
    refuse('This reward is not available')
  }
  return { customer: customer?.id, code, codes, credit }
}

function totals(visit: Visit, cart: Cart): Html {
  const { code, codes, credit } = terms(visit, cart)
  const { subtotal, discount, tax, total } = cartTotals(visit.sandbox.world, cart, { codes, taxed: true })
  return html`
    ${code && !codePercentage(code) && html`<p role="alert">The code ${code} is not valid.</p>`}
    <dl>
      <dt>Subtotal</dt><dd>${money(subtotal)}</dd>
      ${discount > 0 && html`<dt>Discount (${bestCode(codes)})</dt><dd>-${money(discount)}</dd>`}
      ${credit > 0 && html`<dt>Reward</dt><dd>-${money(credit)}</dd>`}
      <dt>Tax</dt><dd>${money(tax ?? 0)}</dd>
      <dt class="total">Total</dt><dd class="total">${money(total - credit)}</dd>
    </dl>`
}

function order(visit: Visit) {
  const { world } = visit.sandbox
  const cart = requireCart(visit)
  const brands = restrictedBrands(world, cart, formField(visit, 'state'))
  if (brands.length > 0) {
    const query = new URLSearchParams(brands.map((brand) => ['shipStateRestriction', brand]))
    return goTo(`/checkouts/${cart.key}?${query}`)
  }
  refuseMissing(world, cart)
  const { customer, codes, credit } = terms(visit, cart)
  const { id } = placeOrder(world, cart, { customer, codes, credit, email: formField(visit, 'email') })
  return goTo(`/checkouts/${cart.key}/thank_you?order=${id}`)
}

/** What has sold out since it was put into the cart. */
function refuseMissing(world: World, { lines }: Cart) {
  for (const { variant, quantity } of lines) {
    const found = findVariant(world, variant)
    if (found && found.variant.stock >= quantity) continue
    refuse(`${found ? fullTitle(found.product) : 'An item'} is no longer available.`, 409)
  }
}

const findOrder = ({ sandbox }: Visit, id: string | undefined) => sandbox.world.orders.get(Number(id))

function confirmationPage(visit: Visit) {
  const order = findOrder(visit, queryValue(visit, 'order'))
  if (!order) return missingPage(visit)
  return page(visit, {
    title: 'Thank you',
    header,
    main: html`
      <h1>Thank you for your order</h1>
      <p>Your order number is ${order.id}.</p>
      ${orderSummary(visit, order)}
      ${postText(JSON.stringify(confirmation(order)))}`,
  })
}

/** Tells the app something as soon as the page is there. */
export const postText = (text: string) =>
  script`addEventListener('DOMContentLoaded', () => window.ReactNativeWebView?.postMessage(${text}))`

function confirmation(order: Order) {
  const { subtotal, discount } = orderTotals(order)
  return {
    orderNumber: order.id,
    subtotal: subtotal.toFixed(2),
    presentmentCurrency: 'USD',
    totalTax: order.tax,
    ...(order.code && { discountCode: order.code, discountAmount: discount.toFixed(2) }),
    lineItems: order.lines.map(({ variant, quantity, price, discounts = [] }) => ({
      productId: Math.floor(variant / 100),
      quantity,
      price: price.toFixed(2),
      appliedDiscounts: [...discounts.map(({ title }) => title), ...(order.code ? [order.code] : [])].map(
        (description) => ({ description }),
      ),
    })),
  }
}

function orderPage(visit: Visit) {
  const order = findOrder(visit, visit.params.id)
  if (!order) return missingPage(visit)
  const placed = new Date(order.placedAt).toLocaleDateString('en-US', { dateStyle: 'long' })
  return page(visit, {
    title: `Order ${order.id}`,
    header,
    main: html`
      <h1>Order ${order.id}</h1>
      <p>Placed on ${placed}${order.canceledAt && ', canceled'}</p>
      ${orderSummary(visit, order)}`,
  })
}

function orderSummary({ sandbox }: Visit, order: Order) {
  const { subtotal, discount, total } = orderTotals(order)
  return html`
    <section aria-label="Items">${lineList(sandbox, order.lines)}</section>
    <dl>
      ${discount > 0 && html`<dt>Discount (${order.code})</dt><dd>-${money(discount)}</dd>`}
      <dt>Subtotal</dt><dd>${money(subtotal)}</dd>
      ${order.credit > 0 && html`<dt>Reward</dt><dd>-${money(order.credit)}</dd>`}
      <dt>Tax</dt><dd>${money(order.tax)}</dd>
      <dt class="total">Total</dt><dd class="total">${money(total - order.credit)}</dd>
    </dl>`
}

const endedPage = (visit: Visit) =>
  page(visit, {
    title: 'Checkout',
    status: 404,
    header,
    main: html`<h1>This checkout has ended</h1><p>Its order was placed, or its bag is no longer there.</p>`,
  })
