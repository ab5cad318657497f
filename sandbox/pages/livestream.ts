/*
 * Builds a page that offers a few variants and talks to the app in JSON text. livestreamPage
 * writes each variant id into a data attribute, and liveScript reads it back for the messages that
 * the buttons send. What arrives as text is added to the list of answers. The script keeps its own
 * count for each variant, which starts anew with each load and is not corrected by the answers.
 */
import { productPictures, sizedPicture } from '../images/addresses.ts'
import { fullTitle } from '../world/products.ts'
import { html, money, script } from './html.ts'
import { page, type Visit } from './page.ts'

/** Silk Dress in S, Canvas Tote, Hair Clip */
const kOffers = [10101, 10401, 12101]

/** The live show: it fills the app's cart by messages, and lists what the app answers. */
export function livestreamPage(visit: Visit) {
  const { world, origin } = visit.sandbox
  const offers = kOffers.flatMap((variant) => {
    // Variant 10401 belongs to product 104. An offer whose product is not in the world is dropped
    // by the empty array instead of breaking the page.
    const product = world.products.get(Math.floor(variant / 100))
    return product ? [{ variant, product }] : []
  })
  // The script stands last in the content because it looks for the buttons as soon as it runs;
  // placed before them it would find none.
  return page(visit, {
    title: 'Corvane Live',
    main: html`
      <h1>Corvane Live</h1>
      <p>Three finds of the evening, straight from the studio.</p>
      ${offers.map(
        ({
          variant,
          product,
        }) => html`<div class="line" data-variant="${variant}" role="group" aria-label="${fullTitle(product)}">
          <img src="${sizedPicture(productPictures(origin, product)[0]!, '_200x')}" alt="">
          <div>
            <div>${fullTitle(product)}</div>
            <div class="quiet">${money(product.price)}</div>
            <div class="buttons">
              <button type="button" data-change="add">Add</button>
              <button type="button" data-change="1">More</button>
              <button type="button" data-change="-1">Less</button>
            </div>
          </div>
        </div>`,
      )}
      <h2>Your bag</h2>
      <div class="buttons">
        <button type="button" data-type="getCartState">Bag state</button>
        <button type="button" data-type="checkout">Checkout</button>
      </div>
      <h2>Answers</h2>
      <ul id="answers"></ul>
      ${liveScript}`,
  })
}

/**
 * Add sends the bare id, while More and Less send the new total: Add, More, Less gives addToCart,
 * then quantities 2 and 1. The count stops at 0. Data that is not text, such as the objects meant
 * for the frame script, is passed over.
 */
const liveScript = script`
{
  const send = (type, payload) => window.ReactNativeWebView?.postMessage(JSON.stringify({ type, payload }))
  const quantities = {}
  for (const button of document.querySelectorAll('[data-change]')) {
    const id = Number(button.closest('[data-variant]').dataset.variant)
    button.addEventListener('click', () => {
      const { change } = button.dataset
      quantities[id] = Math.max(0, (quantities[id] ?? 0) + (change === 'add' ? 1 : Number(change)))
      if (change === 'add') send('addToCart', { id })
      else send('updateItemInCart', { itemId: id, quantity: quantities[id] })
    })
  }
  for (const button of document.querySelectorAll('[data-type]')) {
    button.addEventListener('click', () => send(button.dataset.type))
  }
  const onAnswer = ({ data }) => {
    if (typeof data !== 'string') return
    const item = document.createElement('li')
    item.textContent = data
    document.querySelector('#answers').append(item)
  }
  // On a phone messages arrive at the document, in a frame at the window.
  document.addEventListener('message', onAnswer)
  addEventListener('message', onAnswer)
}`
