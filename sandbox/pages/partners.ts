/*
 * Plays the sites of partners: ambassadors, payment, parcel tracking, a survey, size advice,
 * social, store and short links. Many of them end in simplePage, which puts a title and a text
 * into page(). The pages find customers, orders and products in the sandbox's world by what the
 * query, the form or the path names. Some also write to it: paypalPage adds a code, and takeSurvey
 * credits points.
 */
import { randomUUID } from 'node:crypto'
import { refuse } from '../check.ts'
import { earn } from '../partner/rewards.ts'
import { tokenOwner } from '../partner/tokens.ts'
import { fullTitle, recallProduct, sizeOf } from '../world/products.ts'
import { type Html, html } from './html.ts'
import { lineList } from './lines.ts'
import { formField, goTo, missingPage, page, queryValue, type Route, type Visit } from './page.ts'

/** Sites of companies that the shop works with. */
export const partnerRoutes: Route[] = [
  { site: 'ambassador', method: 'POST', path: '/', answer: ambassadorPage },
  { site: 'ambassador', path: '/', answer: ambassadorPage }, // without the form nobody is signed in
  {
    site: 'ambassador',
    path: '/storefront',
    answer: (visit) => simplePage(visit, 'Storefront', 'Choose the products that you want to show.'),
  },
  {
    site: 'ambassador',
    path: '/links',
    answer: (visit) => simplePage(visit, 'Links', 'Every link that you share is listed here.'),
  },
  { site: 'paypal', path: '/connect', answer: paypalPage },
  { site: 'tracking', path: '/:number', answer: parcelPage },
  { site: 'survey', path: '/', answer: surveyPage },
  { site: 'survey', method: 'POST', path: '/', answer: takeSurvey },
  {
    site: 'survey',
    path: '/thanks',
    answer: (visit) => simplePage(visit, 'Thank you', 'Your points are waiting in the app.'),
  },
  { site: 'fit', path: '/', answer: fitPage },
  {
    site: 'social',
    path: '/corvane',
    answer: (visit) => simplePage(visit, '@corvane', '214 posts, 48,200 followers. New finds every day.'),
  },
  {
    site: 'store',
    path: '/',
    answer: (visit) => simplePage(visit, 'Corvane', 'Version 99.0.0. Faster, calmer, better.'),
  },
  { site: 'links', path: '/:code', answer: followLink },
]

function simplePage(visit: Visit, title: string, text: string, more?: Html) {
  return page(visit, { title, main: html`<h1>${title}</h1><p>${text}</p>${more}` })
}

/**
 * Serves GET as well as POST. Without a body formField gives empty strings, so the sitekey check
 * fails and the visitor gets the 401 page. A known token and the right sitekey are both needed.
 */
function ambassadorPage(visit: Visit) {
  const customer = tokenOwner(visit.sandbox, formField(visit, 'id_token'))
  if (!customer || formField(visit, 'sitekey') !== 'vkh') {
    return page(visit, {
      title: 'Not signed in',
      status: 401,
      main: html`<h1>Not signed in</h1><p>Please open this page from the app.</p>`,
    })
  }
  return simplePage(
    visit,
    `Hi ${customer.firstName}`,
    'This is your place as a Corvane ambassador.',
    html`<nav class="links"><a href="/storefront">Storefront</a><a href="/links">Links</a></nav>`,
  )
}

/**
 * The return address must go on with a slash right after the shop's address. Without that slash a
 * longer host name that merely begins the same would pass.
 */
function paypalPage(visit: Visit) {
  const back = queryValue(visit, 'redirect_uri')
  const isKnown = queryValue(visit, 'client_id') === 'sandbox-paypal'
  // A login page that led anywhere would hand its codes to anyone.
  if (!isKnown || !back.startsWith(`${visit.sandbox.site('shop')}/`))
    refuse('Unknown client or return address')
  // The code is remembered as the page is built, before anybody agrees. Only the Agree link
  // carries it; Decline leads back to the address as it came.
  const code = randomUUID()
  visit.sandbox.world.paypalCodes.add(code)
  const agreed = new URL(back)
  // set keeps the other parameters of the return address and replaces a code that is already
  // there.
  agreed.searchParams.set('code', code)
  return simplePage(
    visit,
    'PayPal',
    'Corvane would like to pay out to your account and see your e-mail address.',
    html`<a class="button main" href="${agreed.href}">Agree</a><a class="button" href="${back}">Decline</a>`,
  )
}

function parcelPage(visit: Visit) {
  const { sandbox, params } = visit
  const number = decodeURIComponent(params.number ?? '')
  // Gathers the lines with this number from all orders, so a parcel may show goods of several. An
  // unknown number still gets a page, just without lines.
  const lines = [...sandbox.world.orders.values()]
    .flatMap((order) => order.lines)
    .filter((line) => line.tracking === number)
  return simplePage(
    visit,
    `Parcel ${number}`,
    'On its way to you.',
    html`<ol class="steps"><li>Handed over by the seller</li><li>Left the sorting center in Dallas, TX</li><li>Arrives tomorrow</li></ol>
      ${lineList(sandbox, lines)}`,
  )
}

function surveyPage(visit: Visit) {
  // A missing user becomes 0 and a garbled one NaN; when no customer is found, the page is a
  // missing one.
  const customer = visit.sandbox.world.customers.get(Number(queryValue(visit, 'user')))
  if (!customer) return missingPage(visit)
  return simplePage(
    visit,
    'How do you like Corvane?',
    'It takes five minutes, and you get 25 points.',
    html`<form data-send="/">
      <input type="hidden" name="user" value="${customer.id}">
      <fieldset><legend>Would you tell a friend about us?</legend>
        ${['Yes', 'Maybe', 'No'].map((answer) => html`<label class="choice"><input type="radio" name="friend" value="${answer}">${answer}</label>`)}
      </fieldset>
      <label>What should we do better?<textarea name="wish" rows="4"></textarea></label>
      <p role="alert"></p>
      <button type="submit" class="main">Send</button>
    </form>`,
  )
}

/**
 * The form script goes where goTo says. That a second survey earns nothing is not checked here but
 * left to earn.
 */
function takeSurvey(visit: Visit) {
  const customer = visit.sandbox.world.customers.get(Number(formField(visit, 'user')))
  if (!customer) return refuse('Unknown customer', 404)
  earn(customer, 'complete_survey')
  return goTo('/thanks')
}

function fitPage(visit: Visit) {
  const product = recallProduct(visit.sandbox.world, Number(queryValue(visit, 'product_id')))
  if (!product) return missingPage(visit)
  const sizes = sizeOf(product.options) ?? []
  // Takes the middle size, the lower one when the count is even: index 1 of 3 and also of 4. An
  // empty list gives index -1, hence undefined and the text about one size.
  const size = sizes[Math.floor((sizes.length - 1) / 2)]
  return simplePage(
    visit,
    'Your size',
    size ? `For ${fullTitle(product)} we advise size ${size}.` : `${fullTitle(product)} has one size.`,
  )
}

/** A short link: one that an ambassador made, or one that the app had made for sharing. */
function followLink(visit: Visit) {
  const { sandbox, params } = visit
  const code = params.code ?? ''
  // The code of a shared link is the at value of a recorded createLink call, compared as text, and
  // it leads to the $fallback_url of that call. An entry in shortLinks wins over it.
  const shared = sandbox.records.find(({ call, at }) => call === 'createLink' && `${at}` === code)
  const target = sandbox.world.shortLinks.get(code) ?? shared?.args[2]?.$fallback_url
  return target ? { status: 302, headers: { Location: target } } : missingPage(visit)
}
