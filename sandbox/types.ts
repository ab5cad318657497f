/** What every service of the sandbox is made of. Only types stand here. */

export type ServiceName =
  | 'commerce'
  | 'partner'
  | 'recommendations'
  | 'cms'
  | 'favorites'
  | 'ambassador'
  | 'chat'
  | 'ads'
  | 'fit'
  | 'images'
  | 'sdk'
  | 'pages'

export type SandboxRequest = {
  method: string
  /** The host name without port, such as `shop.localhost`. */
  host: string
  /** The path below the service's base path, beginning with "/", still percent-encoded. */
  path: string
  /** A repeated name has a list, a bare name has null. */
  query: Record<string, string | string[] | null>
  /** Names in lower case. */
  headers: Record<string, string>
  /** Parsed JSON or form fields, by content type; null without a body. */
  body: any
}

export type Answer = {
  status?: number
  headers?: Record<string, string>
  /** A record or list is sent as JSON, a text as HTML, bytes as they are, a stream as it flows. */
  body?: unknown
}

/** What a test asked to go wrong, as far as a service has to put it into its own words. */
export type Fault = {
  errors?: unknown[]
  userErrors?: { code?: string; message: string; field?: string[] }[]
}

export type Service = {
  name: ServiceName
  basePath: string
  /** The name that the control interface knows this request by. */
  operation(request: SandboxRequest): string
  answer(request: SandboxRequest, sandbox: Sandbox): Answer | Promise<Answer>
  /** Only for GraphQL services: the answer that carries the given errors. */
  faultAnswer?(fault: Fault, request: SandboxRequest): Answer
}

/** One running sandbox. Several may run in one process, so nothing is kept beside it. */
export type Sandbox = {
  port: number
  /** `http://localhost:8080` */
  origin: string
  /** The origin of another of its sites: `site('shop')` gives `http://shop.localhost:8080`. */
  site(name: string): string
  /** Another one after a reset. */
  world: World
  /** Calls of the outside SDKs, oldest first. */
  records: SdkCall[]
  /** Page requests that wait under their ticket to be opened once. */
  tickets: Map<string, PageRequest>
  /** Tells of each entry that `POST /__sandbox/data` brought, by its list. Gives back what ends it. */
  onData(listener: (list: string, entry: any) => void): () => void
}

export type SdkCall = { sdk: string; call: string; args: any[]; at: number }

export type PageRequest = { method: string; headers: Record<string, string>; body: unknown }

/** All data, by id. A service changes it in place; `sandbox/world` makes it and fills in defaults. */
export type World = {
  products: Map<number, Product>
  /** Products that left the shop: lists and orders still name them. */
  formerProducts: Map<number, Product>
  customers: Map<number, Customer>
  orders: Map<number, Order>
  cms: Map<string, CmsRecord>
  campaigns: Map<string, Campaign>
  recommendations: Map<string, Recommendation>
  ads: Map<string, { id: string; products: number[] }>
  answers: Map<string, AssistantAnswer>
  redirects: Map<string, { id: string; to: string }>
  sellers: Map<string, Seller>
  stores: Map<number, Store>
  flags: Map<string, { id: string; value: boolean }>
  consents: Map<string, { id: string; granted: boolean }>
  appStore: Map<string, { id: string; needsUpdate: boolean; url: string }>
  /** Carts of the commerce service, by their global id. */
  carts: Map<string, Cart>
  /** Customer tokens of the commerce service and whom they stand for. */
  customerTokens: Map<string, { customer: number; expiresAt: string }>
  /** Customer tokens of the partner service. */
  partnerTokens: Map<string, number>
  /** E-mail preferences of those who are no customers, by lower-case address. */
  guestEmails: Map<string, NonNullable<Customer['emails']>>
  /** Codes of the PayPal login page that nobody has used yet. */
  paypalCodes: Set<string>
  /** Targets of the short links of ambassadors, by the code in the link's path. */
  shortLinks: Map<string, string>
  /** Visitors of the recommendation service, by the kind of their id and the id: `BY_REF 7002`. */
  recommendationSessions: Map<string, Visitor>
  /** Grows whenever entries are merged, so that an index knows when it is out of date. */
  revision: number
  /** See `nextNumber` of `world`. */
  nextNumbers: { products: number; customers: number; orders: number; stores: number }
}

export type Variant = {
  id: number
  sku: string
  options: Record<string, string>
  price: number
  was?: number
  stock: number
  stores: number[]
}

export type Product = {
  id: number
  title: string
  brand: string
  vendor: string
  /** With ancestors, storefronts and other collections. */
  categories: string[]
  price: number
  was?: number
  options: Record<string, string[]>
  variants: Variant[]
  tags: string[]
  createdAt: string
  /** Which drawing the pictures show: `dress`, or `dress/sage` for a certain shade. */
  drawing: string
}

export type Address = {
  id: number
  firstName: string
  lastName: string
  address1: string
  address2?: string
  company?: string
  /** The United States, unless another country is named. */
  country?: string
  city: string
  province: string
  zip: string
  phone?: string
  preferred: boolean
}

export type Customer = {
  id: number
  firstName: string
  lastName: string
  email: string
  password: string
  phone?: string
  acceptsMarketing?: boolean
  addresses: Address[]
  member: boolean
  optedOut: boolean
  points: number
  tier: string
  rewards?: any[]
  expirations: { points: number; expirationDate: string }[]
  done: string[]
  events: any[]
  emails: { campaigns: boolean; dailyFinds: boolean; surveys: boolean; liveStreams: boolean } | null
  push: string[]
  style: any[]
  favorites: {
    products: { id: number; at: string }[]
    brands: { id: string; at: string }[]
    /** Variants */
    saved: { id: number; at: string }[]
  }
  ambassador: Ambassador | null
}

export type Ambassador = {
  terms: boolean
  socialLinks: { channel: string; link: string }[]
  balance: number
  paypal?: string
  storefront: boolean
  commissions: any[]
  payments: any[]
}

/** What a promotion takes off each piece of a line. */
export type Discount = { title: string; percentage: number; amount: number }

export type OrderLine = {
  variant: number
  quantity: number
  /** Of one piece, before any discount */
  price: number
  discounts?: Discount[]
  finalSale: boolean
  /** Absent: not shipped. Empty: shipped, without a tracking page. */
  tracking?: string
}

export type Order = {
  id: number
  customer: number
  /** The one it was placed with: it stays when the customer changes theirs. */
  email?: string
  placedAt: string
  lines: OrderLine[]
  code?: string
  credit: number
  shipping: number
  tax: number
  card?: { method: string; lastFour: string }
  canceledAt?: string
  returnUntil: string | null
}

export type Cart = {
  id: string
  /** The part of its checkout address. */
  key: string
  lines: { id: string; variant: number; quantity: number; attributes: { key: string; value: string }[] }[]
  codes: string[]
  attributes: { key: string; value: string }[]
  email?: string
  customer?: number
  createdAt: string
  updatedAt: string
}

export type CmsRecord = { id: string; [field: string]: unknown }
export type Campaign = {
  id: string
  minimum: number
  cartProximity: string
  cartDisplay: string
  display: string
  tooltip: string
}
export type Recommendation = { id: string; title?: string; products?: number[]; position?: number }
/** The numbers of products: those looked at, newest first, and those in the cart. */
export type Visitor = { viewed: number[]; cart: number[] }
export type AssistantAnswer = {
  id: string
  answer: string
  followUp: string
  products: number[]
  searchTerm: string
}
export type Seller = { id: string; email: string; city: string; provinceCode: string }
export type Store = {
  id: number
  name: string
  address1: string
  city: string
  provinceCode: string
  zip: string
}
