/**
 * The commerce service names its objects by global ids, such as `gid://shopify/Product/42`. All other
 * services know the same objects by the number in it, the resource id.
 */
export type ResourceType = 'Product' | 'ProductVariant' | 'Customer' | 'MailingAddress' | 'Order'

const kPrefix = 'gid://shopify/'

export const createGid = (type: ResourceType, id: number | string) => `${kPrefix}${type}/${id}`

function resourceId(type: ResourceType, gid?: string | null): string | undefined {
  const start = `${kPrefix}${type}/`
  return gid?.startsWith(start) ? /^\d+(?=$|\?)/.exec(gid.slice(start.length))?.[0] : undefined
}

const isNumber = (text?: string | null): text is string => /^\d+$/.test(text ?? '')

type ResourceIds = [id?: string]
const resourceIds =
  (type: ResourceType, takesNumbers = false) =>
  (id?: string | null): ResourceIds => {
    const found = takesNumbers && isNumber(id) ? id : resourceId(type, id)
    return found ? [found] : []
  }

// Records of other services carry bare numbers where a global id belongs.
export const getProductResId = resourceIds('Product', true)
export const getVariantResId = resourceIds('ProductVariant', true)
export const getCustomerResId = resourceIds('Customer', true)
export const getAddressResId = resourceIds('MailingAddress')
export const getOrderResId = resourceIds('Order')

/** The global id for a number or a global id of the type; nothing for a handle or any other text. */
export function resolveResourceId(value: string | undefined, type: ResourceType): string | undefined {
  if (isNumber(value)) return createGid(type, value)
  return resourceId(type, value) ? value : undefined
}
