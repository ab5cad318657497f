/*
 * Recommends a size for a product and takes in events about variants. Each request must first
 * carry the right token and `env`; then method and path choose between the two widget addresses
 * and the events. Both widget addresses share one function and differ just in the name of the id
 * they demand. Nothing is stored: the advice follows from the product's options and the query
 * alone.
 */
import { kShop } from '../../src/config/shop.ts'
import { queryText, refuse, requireBody, requireQuery } from '../check.ts'
import { sandboxConfig } from '../config.ts'
import type { Answer, Sandbox, SandboxRequest, Service } from '../types.ts'
import { sizeOf } from '../world/index.ts'

function widget(request: SandboxRequest, sandbox: Sandbox, idName: string): Answer {
  const more = ['lang', 'market', 'product_id', 'user_id?', 'size?', 'available_size?']
  requireQuery(request, [idName, 'auth_token', 'env', ...more])
  const id = queryText(request, 'product_id') ?? ''
  const product = sandbox.world.products.get(Number(id)) ?? refuse(`There is no product ${id}`, 404)
  const sizes = sizeOf(product.options) ?? []
  if (sizes.length === 0) return { body: { product: { supported: false } } }

  // The query may hold one size or several, and `flat` makes a list of either. Without it all
  // sizes of the product count.
  const available = [request.query.available_size ?? sizes].flat()
  // Takes the middle size, or the lower of the two middle ones: index 1 of four sizes, index 2 of
  // five.
  const size = available[Math.floor((available.length - 1) / 2)]
  const url = `${sandbox.site('fit')}/?${new URLSearchParams({ product_id: id })}`
  return {
    body: {
      product: { supported: true },
      webview: { url },
      prediction: { type: 'size', size, sud: 'true_to_size' },
    },
  }
}

function takeEvents(request: SandboxRequest): Answer {
  requireQuery(request, ['vendor_id', 'auth_token', 'env'])
  const event = { event_name: 'text', event_time: 'number', variant_id: 'text', quantity: 'number' } as const
  requireBody(request.body, { events: [event] })
  return { status: 204 }
}

/** Advice on sizes. */
export const fit: Service = {
  name: 'fit',
  basePath: '/fit',
  operation: ({ method, path }) => `${method} ${path}`,
  answer(request, sandbox) {
    const token = `${kShop.fitPredictor}:${sandboxConfig(sandbox.port).FITPREDICTOR_KEY}`
    if (queryText(request, 'auth_token') !== token || queryText(request, 'env') !== 'prd')
      refuse('Missing or wrong auth_token or env', 401)
    switch (fit.operation(request)) {
      case 'GET /android/widget':
        return widget(request, sandbox, 'device_id')
      case 'GET /ios/widget':
        return widget(request, sandbox, 'vendor_id')
      case 'POST /events':
        return takeEvents(request)
      default:
        return refuse(`The service has no ${fit.operation(request)}`, 404)
    }
  },
}
