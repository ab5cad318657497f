/*
 * Answers a GET for the paid placements that belong to one handle. Path, key and query parameters
 * are checked ahead of the lookup; the handle then picks a list of product ids from the sandbox's
 * world, and the ids found there become flat records built by placement. A handle without an entry
 * gives an empty list instead of a refusal.
 */
import { kShop } from '../../src/config/shop.ts'
import { queryText, refuse, requireQuery } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import { productPictures } from '../images/addresses.ts'
import { velocityOf } from '../partner/document.ts'
import { discountOf } from '../partner/entry.ts'
import type { Answer, Product, Sandbox, Service } from '../types.ts'
import { colorOf, productHandle, sizeOf, traits } from '../world/index.ts'

const kPageIds = ['1000', '1200', '1400', '1600', '2000', '2400', '3400']

function placement({ origin }: Sandbox, product: Product) {
  const { bestSeller, trending, condition, promotions } = traits(product)
  // A discount of 0 turns into null through `||`, whereas `??` would keep a former price of 0.
  return {
    ProductID: product.id,
    Title: product.title,
    Handle: productHandle(product),
    Brand: product.brand,
    Images: productPictures(origin, product),
    Price: product.price,
    CompareAtPrice: product.was ?? null,
    Discount: discountOf(product) || null,
    Variants: product.variants.map((variant) => ({
      variantId: variant.id,
      Size: sizeOf(variant.options),
      Color: colorOf(variant.options),
      Price: variant.price,
    })),
    PromoList: promotions,
    ProductCondition: condition ?? null,
    TopSeller: bestSeller,
    OneDayPageViewVelocity: velocityOf(trending),
  }
}

/** Paid placements. */
export const ads: Service = {
  name: 'ads',
  basePath: '/ads',
  operation: ({ method, path }) => `${method} ${path}`,
  answer(request, sandbox): Answer {
    if (request.method !== 'GET' || request.path !== `/${kShop.adsPath}/`)
      refuse(`The service has no ${request.method} ${request.path}`, 404)
    if (queryText(request, 'subscription-key') !== sandboxConfig(sandbox.port).MIRAKL_KEY)
      refuse('Missing or wrong subscription-key', 401)
    requireQuery(request, ['subscription-key', 'customerId', 'handle', 'pageId'])
    // The parameter must be sent without a value: `customerId=` passes, while a filled or a
    // missing one is refused.
    if (queryText(request, 'customerId') !== '') refuse('customerId must be empty')
    const pageId = queryText(request, 'pageId') ?? ''
    if (!kPageIds.includes(pageId)) refuse(`Unknown pageId ${pageId}`)

    const { world } = sandbox
    const products = world.ads.get(queryText(request, 'handle') ?? '')?.products ?? []
    // An id with no product in the world falls out through the empty array, so the answer may hold
    // fewer items than there are ids.
    return {
      body: {
        value: products
          .flatMap((id) => world.products.get(id) ?? [])
          .map((product) => placement(sandbox, product)),
      },
    }
  },
}
