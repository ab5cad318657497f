import { Config } from '@/config'
import type { ProductRecord } from '@/types'
import { getCustomerResId, getProductResId } from '@/utils/ids'

const encode = encodeURIComponent

export function authToken() {
  const { partnerKey, serviceKey } = Config.fitPredictorResource
  return `auth_token=${encode(partnerKey)}:${encode(serviceKey)}&env=prd`
}

/** `customerId` is the customer's global id. */
export function widgetQuery(
  product: Pick<ProductRecord, 'id' | 'resourceId'>,
  customerId?: string,
  size?: string,
  availableSizes: string[] = [],
) {
  const productId = product.resourceId || getProductResId(product.id)[0]
  const userId = getCustomerResId(customerId)[0]
  return [
    authToken(),
    `lang=en&market=US&product_id=${encode(productId ?? '')}`,
    ...(userId ? [`user_id=${userId}`] : []),
    ...(size ? [`size=${encode(size)}`] : []),
    ...availableSizes.map((name) => `available_size=${encode(name)}`),
  ].join('&')
}

export const addToCartQuery = (sku: string | undefined, quantity: number) => [
  { event_name: 'addtocart', event_time: Date.now(), variant_id: sku, quantity },
]
