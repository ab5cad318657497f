// A member's own module is loaded when the member is first used.

export { Cart } from './Cart'
export { Checkout } from './Checkout'
export { ForgotPassword } from './ForgotPassword'
export { JoinNow } from './JoinNow'
export { NotFound } from './NotFound'
export { PDP } from './PDP'
export { ProductIndex } from './ProductIndex'
export {
  Account,
  AddressBook,
  AddressEdit,
  BetaProgramInfo,
  Brands,
  BrandsList,
  CollectionList,
  CollectionProductIndex,
  ContactUs,
  Favorites,
  FeaturedDeals,
  FollowSocials,
  Home,
  Influencer,
  InfluencerWebView,
  LandingPage,
  LivestreamWebView,
  ManagePassword,
  NotificationSettings,
  OrderDetails,
  Orders,
  Profile,
  Quiz,
  Rewards,
  ShoppingAssistant,
  ShoppingPreferences,
} from './placeholders'
export { SearchWithColor } from './SearchWithColor'
export { SearchWithPhoto } from './SearchWithPhoto'
export { Shop } from './Shop'
export { SignIn } from './SignIn'
export { TrackingInfoWebView } from './TrackingInfoWebView'
export { WebView } from './WebView'
