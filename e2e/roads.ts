/*
 * Describes as plain data how to reach the app's screens, modals and sheets, and some variants of
 * them. A road holds the link to open, the state to have ready beforehand, and the controls to use
 * afterwards in order. Small builders share a link and a customer between many roads, and the
 * tables at the end call them with the steps that differ. The tables for screens and modals are
 * keyed by the names from the navigation code, so a name without a road, or a road without a name,
 * fails the type check. The other two tables take any string as a key and have no such check.
 */
import type { ModalName, ScreenName } from '../src/navigation/names.ts'

/** The name of a control to press, or a field to fill in */
type Step = string | RegExp | { field: string; text: string }

/**
 * Only the link is required. A road without a customer is a guest's, and this matters for the
 * result: /account/favorites shows the favorites to kMaya, but the sign-in options to a guest.
 */
export type Road = {
  link: string
  /** A customer's number; a guest without it */
  customer?: number
  /** Pieces in the bag by the numbers of their variants */
  cart?: Record<number, number>
  /** Feature flags that are switched on */
  flags?: string[]
  /**
   * The order counts, as a later step may use a control that an earlier one brought up: the PayPal
   * login page needs '+ PayPal' before 'Log in with PayPal'.
   */
  steps?: Step[]
}

/**
 * Names and numbers are matched by position, and 7006 is left out, so kIris is 7007 and kTheo
 * 7008. A change to one list needs the same change in the other.
 */
const [kAda, kAna, kBen, kMaya, kCleo, kIris, kTheo] = [7001, 7002, 7003, 7004, 7005, 7007, 7008]

/**
 * Works in two calls: the first fixes the link, customer and bag, the second adds the steps and
 * returns the road. So account('Password') is /account for kAna with one press, and account() is
 * the same with no steps. Flags cannot be given here; the road to the luxe filter spreads the
 * result and adds them.
 */
const from =
  (link: string, customer?: number, cart?: Road['cart']) =>
  (...steps: Step[]): Road => ({ link, customer, cart, steps })

const account = from('/account', kAna)
/**
 * The customer must have a saved address with the number 201 555-0123, because two roads open the
 * address by that text.
 */
const addressBook = from('/account/address-book', kAna)
const assistant = from('/shop/assistant')
/**
 * A guest's bag with one piece of variant 10101 and two of 11201. It has to hold something, since
 * the roads through it press 'Edit' and 'Guest Checkout'.
 */
const cart = from('/bag', undefined, { 10101: 1, 11201: 2 })
const listing = from('/shop/pindex/women-dresses')
/**
 * The roads to the category and condition filters start from this wider list, those to brand,
 * color, size, price and luxe from the dresses.
 */
const women = from('/shop/pindex/women')
/**
 * Takes the id first and returns a builder, so a product page without steps still needs the
 * second, empty call: product(112)().
 */
const product = (id: number) => from(`/product/${id}`)
/**
 * The customer decides what the page offers: the roads use kTheo for the store and the histories,
 * kIris for PayPal and the month's earnings, and kAda for the invitation.
 */
const program = (customer: number) => from('/account/influencer', customer)
const rewards = from('/account/rewards', kAna)

/** How a shopper gets to each screen. */
export const screenRoads: Record<keyof typeof ScreenName, Road> = {
  AccountDetails: account(),
  AddressBook: addressBook(),
  AddressForm: addressBook(/201 555-0123/),
  BetaProgramInfo: assistant('Beta'),
  Brands: { link: '/brands' },
  BrandsList: { link: '/brands/list' },
  Cart: cart(),
  Checkout: cart('Guest Checkout'),
  CollectionList: { link: '/shop/collections' },
  CollectionProductIndex: { link: '/shop/collections/women-dresses' },
  ContactUs: account('Contact Us'),
  Favorites: { link: '/account/favorites', customer: kMaya },
  FeaturedDeals: { link: '/shop/featured-deals' },
  FollowSocials: rewards(
    /Follow on Instagram/,
    'Already Following',
    { field: 'Instagram handle', text: '@nobody' },
    'SAVE',
    'FOLLOW ON INSTAGRAM',
  ),
  ForgotPassword: { link: '/account/forgot-password' },
  Home: { link: '/' },
  InfluencerProgram: program(kTheo)(),
  InfluencerWebView: program(kTheo)('Manage Store'),
  JoinNow: { link: '/account/join' },
  Landing: { link: '/landing/summer' },
  LivestreamWebView: { link: '/livestream' },
  ManagePassword: account('Password'),
  NotFound: { link: '/nowhere' },
  Notifications: { link: '/account/notifications', customer: kCleo },
  OrderDetails: { link: '/account/orders/986', customer: kAna },
  Orders: { link: '/account/orders', customer: kAna },
  PDP: product(112)(),
  ProductIndex: { link: '/brands/pindex/store-acme' },
  Profile: account('Profile'),
  Quiz: { link: '/account/quiz', customer: kAda },
  Rewards: rewards(),
  SearchWithColor: { link: '/shop/search-color' },
  SearchWithPhoto: { link: '/shop/search-photo' },
  Shop: { link: '/shop' },
  ShoppingAssistant: assistant(),
  ShoppingPreferences: { link: '/account/shopping-preferences', customer: kCleo },
  SignIn: { link: '/account/sign-in' },
  TrackingInfoWebView: from('/account/orders/986', kAna)('Track'),
  WebView: product(101)('Size Guide'),
}

/**
 * Some roads extend others: ValidateInstagramFollow is FollowInstagram plus 'Already Following',
 * and the screen FollowSocials goes on from there with a handle. A renamed button therefore has to
 * be changed in each of them. WebView is a key here and among the screens, with a different link
 * text to press.
 */
export const modalRoads: Record<keyof typeof ModalName, Road> = {
  AddAnniversary: rewards(/Anniversary Bonus/),
  AddBirthday: rewards(/Birthday Bonus/),
  AddPhoneNumber: rewards(/Sign up for Text Alerts/),
  BrandFilter: listing('Filter - Brand'),
  Camera: from('/shop/search-photo')('Take Photo'),
  CartItemAdd: from('/account/favorites', kMaya)(/^Add to Bag/),
  CartItemEdit: cart('Edit'),
  CashCommissionHistory: program(kTheo)('View History'),
  CategoryFilter: women('Filter - Category'),
  ColorFilter: listing('Filter - Color'),
  DeliveryAddress: addressBook('+ Add new address'),
  EmailSubscription: from('/shop/featured-deals')(/^Sign up for early access/),
  FindSimilar: listing('Find Similar'),
  FollowFacebook: rewards(/Share on Facebook/),
  FollowInstagram: rewards(/Follow on Instagram/),
  MembershipTiers: rewards('View Membership Tiers'),
  PaymentHistory: program(kTheo)('View Payment History'),
  PayPalLogin: program(kIris)('+ PayPal'),
  PayPalLoginWebView: program(kIris)('+ PayPal', 'Log in with PayPal'),
  PickupLocations: product(114)('See locations'),
  PointHistory: from('/account/rewards', kBen)('View Point History'),
  ProductCondition: product(109)(/^Condition: /),
  ProductDetails: from('/', kCleo)('Open Tab - Discover', /^Open Product - /),
  RewardsInformation: product(104)(/Learn.More/),
  SignInOptions: { link: '/account/favorites' },
  SizeFilter: listing('Filter - Size'),
  TakeOurSurvey: rewards(/Take Survey/),
  ValidateInstagramFollow: rewards(/Follow on Instagram/, 'Already Following'),
  WebView: product(101)('Learn more about paying later with Klarna'),
}

/** Sheets and alerts, which are no routes. */
export const sheetRoads: Record<string, Road> = {
  sort: listing(/^Sort Method/),
  price: listing('Filter - Price'),
  luxe: { ...listing('Filter - Luxe'), flags: ['show-luxe-filter'] },
  condition: women('Filter - Condition'),
  size: product(107)(/^Size: /),
  'a month’s earnings': program(kIris)('View more info - This Month'),
  authenticity: product(101)('Authenticity Ensured'),
  'a seller': product(101)('View more info - Acme'),
  'a former price': product(102)('$100.00'),
  'bonus points': product(104)('View more info - Rewards Points'),
  'returning a final sale': product(105)('View more info - Returns'),
  'pending points': from('/account/rewards', kBen)('View Point History', /^View more info - .*\(Pending\)/),
  'a new conversation': assistant('Which black boots go with everything?', 'Reset'),
  zoom: product(101)(/^Zoom into image/),
  state: addressBook('+ Add new address', /^State/),
  'removing an address': addressBook(/201 555-0123/, 'Remove This Address'),
  'deleting the account': account('Delete Now'),
}

/** Screens that look quite different to another shopper, or with other goods. */
export const otherRoads: Record<string, Road> = {
  'a guest’s account': { link: '/account' },
  'a member’s Home': { link: '/', customer: kCleo },
  Discover: from('/')('Open Tab - Discover'),
  'suggestions for a search': from('/shop')({ field: 'Search Bar', text: 'dre' }),
  'a form with mistakes': from('/account/join')(
    { field: 'Email', text: 'ada' },
    { field: 'First Name', text: 'Ada' },
  ),
  'the empty bag': { link: '/bag' },
  'a product in two colors': product(102)(),
  'a luxury product': product(120)(),
  'the invitation to the ambassador program': program(kAda)(),
}
