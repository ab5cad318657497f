import type Big from 'big.js'
import type { AuthType } from './enums'

/** An exact amount. It stays a decimal until it is drawn: compute with `value.plus()` and the like. */
export type Money = { value: Big; currencyCode: string }

export type ImageRef = {
  uri: string
  alt?: string
  /** In device pixels, like the height. */
  width?: number
  height?: number
}

/** The size at which pictures will be drawn, in layout points. */
export type ImageArgs = { maxWidth?: number; maxHeight?: number }

export type Inventory = { orderable: boolean; stock?: number }

export type BrandInfo = { brand?: string; isLuxe?: boolean; category?: string }

export type ProductShippingInfo = {
  returnable: boolean
  /** Such as "1-2d". */
  handlingTime?: string
  restrictedStates?: string[]
}

/** A flag that is not there is not set. */
export type ProductTagFlags = {
  bestSeller?: true
  trendingToday?: true
  editorspick?: true
  /** A paid placement */
  isAd?: true
  /** For members only, like `siteDisplay`. */
  private?: true
  siteDisplay?: true
  /** The SKU by which analytics knows the product. */
  variantId?: string
}

export type ProductFlag = Exclude<keyof ProductTagFlags, 'variantId'>

/** `isPrivate`: for members only. */
export type PromotionEntry = { message: string; isPrivate: boolean }

export type SelectedOption = { name: string; value: string }

export type OptionSwatch = { uri: string; alt?: string; scale: number; width: number; height: number }

export type OptionValue = { name: string; value: string; available: boolean; swatch?: OptionSwatch }

export type ProductOption = { id: string; name: string; values: OptionValue[] }

/** A store where a variant can be collected. */
export type PickupAvailability = {
  /** The store's global id */
  sellerLocationId: string
  locationName: string
  address1?: string | null
  address2?: string | null
  city?: string | null
  country?: string | null
  countryCode?: string | null
  formatted?: string[]
  latitude?: number | null
  longitude?: number | null
  phone?: string | null
  province?: string | null
  provinceCode?: string | null
  zip?: string | null
  state?: string | null
  /** Lines, divided by "|" */
  storeHours?: string
  /** Such as "Usually ready in 2 hours". */
  pickupInstructions?: string
}

export type CollectionRef = { id: string; title: string; handle: string }

/** What a service does not tell of a variant is absent. */
export type VariantRecord = {
  /** The variant's global id; the SKU in search results. */
  id: string
  title?: string
  available?: boolean
  inventory?: Inventory
  price?: Money
  originalPrice?: Money
  /** A fraction, such as 0.3. */
  priceDiscount?: number
  images?: ImageRef[]
  optionValues: SelectedOption[]
  sku?: string
  storeAvailability?: PickupAvailability[]
  colorHex?: string
}

/** What the tags of a product say. */
export type ProductTagInfo = {
  brandInfo?: BrandInfo
  tags?: ProductTagFlags
  shipping?: ProductShippingInfo
  limitPerOrder?: number
  /** Of a pre-owned product, such as "Preowned - Good". */
  condition?: string
  promotions?: PromotionEntry[]
}

/** What a service does not tell of a product is absent. */
export type ProductRecord = ProductTagInfo & {
  /** The product's global id */
  id: string
  /** The number in the global id */
  resourceId?: string
  /** Without the brand, which stands beside it. */
  title: string
  handle?: string
  vendorId?: string
  primaryCategoryId?: string
  images: ImageRef[]
  price: Money
  originalPrice?: Money
  /** A fraction, such as 0.3. */
  priceDiscount?: number
  variants?: VariantRecord[]
  available?: boolean
  inventory?: Inventory
  collections?: CollectionRef[]
  createdAt?: string
  options?: ProductOption[]
  /** HTML */
  description?: string
}

export type CartPromo = { id: string; code: string; valid: boolean }

/** A variant that shall be put into a cart. */
export type CartLineRequest = {
  variantId: string
  product?: Pick<ProductRecord, 'shipping'>
  quantity: number
}

export type CartItemRecord = {
  /** The cart line's global id; empty for an item that is not in the cart yet. */
  itemId: string
  product: ProductRecord
  productId: string
  quantity: number
  handle?: string
  title: string
  vendorId?: string
  description?: string
  images: ImageRef[]
  price?: Money
  originalPrice?: Money
  priceDiscount?: number
  available?: boolean
  options?: ProductOption[]
  variant?: VariantRecord
  /** Only on an item that is not in the cart yet. */
  variants?: VariantRecord[]
  inventory?: Inventory
  totalPrice?: Money
}

/** The empty cart has nothing but its empty list of items. */
export type CartRecord = {
  id?: string
  webviewCheckoutUrl?: string
  items: CartItemRecord[]
  productDetails?: ProductRecord[]
  subtotal?: Money
  total?: Money
  /** Absent until the service can tell. */
  tax?: Money
  /** All pieces, not lines */
  itemCount?: number
  promos?: CartPromo[]
  customerInfo?: CustomerRecord
}

export type CustomerRecord = {
  /** The customer's global id */
  customerId: string
  email: string
  login: string
  firstName: string
  lastName: string
  phoneHome?: string
  acceptsMarketing: boolean
  authType: AuthType
  creationDate?: Date
  lastModified?: Date
}

/** What a new customer gives, or what a known one changes. */
export type CustomerInput = Partial<
  Pick<CustomerRecord, 'login' | 'email' | 'firstName' | 'lastName' | 'phoneHome' | 'acceptsMarketing'>
> & { phoneMobile?: string; password?: string }

export type AddressRecord = {
  /** The address's global id */
  id: string
  resourceId?: string
  /** The customer's default address */
  preferred?: boolean
  firstName: string
  lastName: string
  fullName?: string
  companyName?: string
  address1: string
  address2?: string
  city: string
  /** The state's name in the address book, its code on an order. */
  stateCode: string
  postalCode: string
  countryCode: string
  phone?: string
}

export type LoyaltyCredit = { hasCredit: boolean; amount?: Money }

export type PaymentCard = {
  /** A key of the payment logos, such as "visa". */
  paymentMethod?: string
  lastFour?: string
}

export type ShippingMethodRecord = {
  id: string
  name: string
  price?: Money
  externalShippingMethod?: string
}

/** One tracked parcel */
export type ShipmentRecord = { id: string; address: AddressRecord; shippingMethod: ShippingMethodRecord }

export type OrderItemRecord = ProductTagInfo & {
  /** The variant's global id; empty when the product is gone. */
  itemId: string
  productId: string
  handle: string
  title: string
  vendorId?: string
  description?: string
  images?: ImageRef[]
  /** What one piece has cost */
  price?: Money
  /** Only when the line was discounted */
  originalPrice?: Money
  quantity: number
  available?: boolean
  options?: ProductOption[]
  variant?: VariantRecord
  inventory: Inventory
  isFinalSale: boolean
}

export type OrderRecord = {
  /** The number that the shopper knows the order by. */
  orderId: string
  resourceId: string
  /** The order's global id */
  orderToken: string
  customerName: string
  /** Where the order goes to: the shop tells no other address of it. */
  billingAddress?: AddressRecord
  creationDate: Date
  currency: string
  productItems: OrderItemRecord[]
  /** A code for the whole order */
  orderDiscountCode?: string
  orderDiscount?: Money
  /** Before the discount of the code */
  orderSubtotal: Money
  orderShipping?: Money
  orderTax?: Money
  loyaltyCredit: LoyaltyCredit
  /** Less the loyalty credit */
  orderTotal: Money
  shipments?: ShipmentRecord[]
  paymentStatus?: string
  paymentCard: PaymentCard
  canceledAt?: Date
  /** Tracking addresses by the variants' global ids; empty for a parcel without one. */
  fulfillmentURLMap: Record<string, string>
  confirmationStatus?: string
  /** As shown */
  status: string
  trackingURL: string
}
