/*
 * Serves the shop's web pages: policies, articles, size charts, account notices, products and
 * collections. The routes take a name or handle from the path and look it up. What is found mostly
 * goes through shopPage, which adds the common header and heading; what is not found ends in
 * missingPage. The live show and the size charts bypass shopPage and bring their own content.
 */
import { productPictures, sizedPicture } from '../images/addresses.ts'
import type { Product } from '../types.ts'
import { findByHandle, fullTitle, isIn, productHandle, traits } from '../world/products.ts'
import { type Html, html, money } from './html.ts'
import { livestreamPage } from './livestream.ts'
import { missingPage, page, type Route, type Visit } from './page.ts'
import { sizeCharts } from './sizeCharts.ts'

const kGoodsOnPage = 24

type Article = [title: string, ...paragraphs: string[]]

/**
 * The keys are the last piece of the address, as in /policies/refund-policy. articlePage links to
 * terms-of-service below each article, so that key must stay.
 */
const policies: Record<string, Article> = {
  'privacy-policy': [
    'Privacy Policy',
    'We keep what we need to bring your order to you: your name, your address and what you bought.',
    'We never sell it. You can ask for a copy, or have everything deleted together with your account.',
  ],
  'terms-of-service': [
    'Terms of Service',
    'An order becomes a contract when we confirm it. Prices are in US dollars and hold for the day.',
    'Each item is sold and sent by the seller that its page names.',
  ],
  'refund-policy': [
    'Refund Policy',
    'We refund to the card that you paid with, within five days after the parcel is back.',
  ],
  'shipping-policy': [
    'Shipping Policy',
    'Most items leave within two days. Some brands do not ship to every state; the checkout tells you.',
  ],
}

/**
 * Looked up by /pages/:name; faq is linked below each article. The 30 minutes in the return policy
 * repeat kCancelTime of returns.ts and do not follow it, so change both together.
 */
const articles: Record<string, Article> = {
  'return-policy': [
    'Return Policy',
    'Send items back within 30 days, unworn and with their tags. Final-sale items stay with you.',
    'An order can be canceled within 30 minutes.',
  ],
  faq: [
    'Frequently Asked Questions',
    'Where is my parcel? Open the order in the app and choose "Track".',
    'How do I return an item? Open the order in the app and choose "Start return".',
  ],
  'kvo-rewards-program-terms': [
    'KVO Rewards Terms',
    'You earn 1.5 points for each dollar. 500 points are worth $10 on your next order of $50 or more.',
  ],
  'about-kvo': [
    'About KVO',
    'Corvane brings the brands you love and their sellers together in one bag.',
    'Hundreds of brands, one checkout, one parcel to look forward to.',
  ],
  'brand-application': ['Sell with Us', 'Tell us about your brand, and we will call you back within a week.'],
  'messaging-terms-conditions': [
    'Messaging Terms',
    'We send a few text messages a month. Answer STOP to end them. Your carrier may charge for messages.',
  ],
  'influencer-terms': [
    'Influencer Program Terms',
    'You earn a commission on orders that come from your links, paid out once a month.',
  ],
  'pay-with-klarna': [
    'Pay with Klarna',
    'Pay in four parts without interest: one today, the others every two weeks.',
  ],
  'paypal-return': ['PayPal', 'You can go back to the app now.'],
}

/**
 * /pages/live stands before /pages/:name, which matches it too but has no article of that name.
 */
export const shopRoutes: Route[] = [
  {
    site: 'shop',
    path: '/',
    answer: (visit) => articlePage(visit, ['Corvane', 'The brands you love, at outlet prices.']),
  },
  {
    site: 'shop',
    path: '/policies/:name',
    // An unknown name gives undefined, which articlePage turns into the missing page.
    answer: (visit) => articlePage(visit, policies[visit.params.name ?? '']),
  },
  { site: 'shop', path: '/pages/live', answer: livestreamPage },
  {
    site: 'shop',
    path: '/pages/:name',
    answer: (visit) => {
      const name = visit.params.name ?? ''
      // For size-chart-x the key is x. A name without the prefix passes through replace unchanged
      // and could hit a chart too, so the prefix is tested as well, and /pages/x is looked up
      // among the articles.
      const chart = sizeCharts[name.replace('size-chart-', '')]
      return chart && name.startsWith('size-chart-')
        ? page(visit, { title: 'Size Chart', main: chart })
        : articlePage(visit, articles[name])
    },
  },
  { site: 'shop', path: '/account/login', answer: (visit) => accountPage(visit, 'Log in') },
  { site: 'shop', path: '/account/register', answer: (visit) => accountPage(visit, 'Create account') },
  { site: 'shop', path: '/products/:handle', answer: productPage },
  { site: 'shop', path: '/collections/:handle', answer: collectionPage },
]

function shopPage(visit: Visit, title: string, main: Html) {
  return page(visit, {
    title,
    header: html`<header class="kvoApp__hide quiet">Not in the app</header>`,
    main: html`<h1>${title}</h1>${main}`,
  })
}

/**
 * The first element is the title and the rest are paragraphs. They are put in as text, so markup
 * in an article would show up as written.
 */
function articlePage(visit: Visit, article: Article | undefined) {
  if (!article) return missingPage(visit)
  const [title, ...paragraphs] = article
  return shopPage(
    visit,
    title,
    html`${paragraphs.map((paragraph) => html`<p>${paragraph}</p>`)}
      <p class="links"><a href="/pages/faq">Questions and answers</a><a href="/policies/terms-of-service">Terms of Service</a></p>`,
  )
}

/**
 * The route table stands above this constant but reaches it only inside arrow functions, which run
 * after the module has loaded.
 */
const accountPage = (visit: Visit, title: string) =>
  shopPage(visit, title, html`<p>Your account lives in the Corvane app. Please open it there.</p>`)

function productPage(visit: Visit) {
  const { world, origin } = visit.sandbox
  const product = findByHandle(world, visit.params.handle ?? '')
  if (!product) return missingPage(visit)
  return shopPage(
    visit,
    fullTitle(product),
    html`<img class="picture" src="${productPictures(origin, product)[0]}" alt=""><p class="total">${money(product.price)}</p>`,
  )
}

function collectionPage(visit: Visit) {
  const { world, origin } = visit.sandbox
  const handle = visit.params.handle ?? ''
  // Members-only products are left out, so a collection that holds nothing else is missing just
  // like an unknown one.
  const goods = [...world.products.values()].filter(
    (product) => isIn(product, handle) && !traits(product).membersOnly,
  )
  if (goods.length === 0) return missingPage(visit)
  const tile = (product: Product) => html`<a href="/products/${productHandle(product)}">
    <img src="${sizedPicture(productPictures(origin, product)[0]!, '_335x')}" alt="" loading="lazy">
    <div>${fullTitle(product)}</div><div>${money(product.price)}</div></a>`
  // The title comes from the handle: summer-dresses becomes Summer dresses. Of 30 goods the first
  // 24 are shown, in the order of the world's products.
  return shopPage(
    visit,
    handle.replaceAll('-', ' ').replace(/^./, (letter) => letter.toUpperCase()),
    html`<div class="goods">${goods.slice(0, kGoodsOnPage).map(tile)}</div>`,
  )
}
