import { translate } from '@/i18n'
import { AppNav } from './AppNav'
import { getCategoryId, getListingId } from './listingId'
import { kListingParams } from './listingParams'
import { AppTabs, ModalName, ScreenName } from './names'
import type { ModalRoute, ScreenRoute, TabConfig } from './types'

const kNoHeader = { headerShown: false }

type ScreenKey = keyof typeof ScreenName

/** Every screen, in the order in which the tabs' stacks hold them. */
const kScreens: Record<ScreenKey, Omit<ScreenRoute, 'name'>> = {
  AccountDetails: {
    tab: AppTabs.ACCOUNT_TAB,
    initialRoute: true,
    path: '/account',
    options: kNoHeader,
  },
  AddressBook: {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/address-book',
    options: { headerTitle: translate('screenTitles.addressBook') },
  },
  AddressForm: {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/address-book/:addressId',
    options: { headerTitle: translate('addressBook.editAddress') },
  },
  InfluencerWebView: {
    tab: AppTabs.ACCOUNT_TAB,
    options: kNoHeader,
  },
  ContactUs: {
    tab: AppTabs.ACCOUNT_TAB,
    options: { headerTitle: translate('screenTitles.contactUs') },
  },
  Favorites: {
    path: '/account/favorites',
    options: { headerTitle: translate('screenTitles.favorites') },
  },
  InfluencerProgram: {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/influencer',
    webUrl: '/pages/influencer',
    options: { headerTitle: translate('screenTitles.influencerProgram') },
  },
  ManagePassword: {
    tab: AppTabs.ACCOUNT_TAB,
    options: { title: translate('screenTitles.managePassword') },
  },
  OrderDetails: {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orders/:orderId',
    options: { title: translate('screenTitles.orderDetails') },
  },
  Orders: {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orders',
    options: { title: translate('screenTitles.orders') },
  },
  Profile: {
    tab: AppTabs.ACCOUNT_TAB,
    options: { headerTitle: translate('screenTitles.profile') },
  },
  ShoppingPreferences: {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/shopping-preferences',
    options: { headerTitle: translate('screenTitles.quiz') },
  },
  TrackingInfoWebView: {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orderTrackingInfo/:orderId',
    options: { headerTitle: translate('screenTitles.trackingInfo') },
    linkParams: ['uri'],
    tellsOfLinks: true,
  },
  Brands: {
    tab: AppTabs.BRANDS_TAB,
    initialRoute: true,
    path: '/brands',
    webUrl: '/pages/brands',
    options: { headerTitle: translate('screenTitles.brands') },
    linkParams: ['tab'],
  },
  BrandsList: {
    tab: AppTabs.BRANDS_TAB,
    path: '/brands/list',
    options: ({ route }) => ({
      headerTitle: translate(
        route.params?.isLuxe === true ? 'screenTitles.brandsListLuxe' : 'screenTitles.brandsList',
      ),
    }),
    linkParams: ['isLuxe', 'search'],
  },
  Home: {
    tab: AppTabs.HOME_TAB,
    initialRoute: true,
    path: '',
    options: kNoHeader,
  },
  Cart: {
    tab: AppTabs.CART_TAB,
    initialRoute: true,
    path: '/bag',
    options: { headerTitle: translate('screenTitles.cart'), freezeOnBlur: false },
  },
  Checkout: {
    tab: AppTabs.CART_TAB,
    options: { headerTitle: translate('screenTitles.checkout') },
  },
  Shop: {
    tab: AppTabs.SHOP_TAB,
    initialRoute: true,
    path: '/shop',
    options: { headerTitle: translate('screenTitles.shop') },
  },
  SearchWithPhoto: {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/search-photo',
    options: { headerTitle: translate('screenTitles.searchWithPhoto') },
  },
  SearchWithColor: {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/search-color',
    options: { headerTitle: translate('screenTitles.searchWithColor') },
  },
  ShoppingAssistant: {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/assistant',
    options: { headerTitle: translate('screenTitles.shoppingAssistant') },
  },
  BetaProgramInfo: {
    options: { headerTitle: translate('screenTitles.betaProgram') },
  },
  CollectionList: {
    path: '/shop/collections',
    options: { title: translate('screenTitles.collections') },
  },
  CollectionProductIndex: {
    path: '/shop/collections/:categoryId',
    webUrl: '/collections/:categoryId',
    options: kNoHeader,
    getId: getCategoryId,
    linkParams: kListingParams,
  },
  FeaturedDeals: {
    path: '/shop/featured-deals',
    options: { headerTitle: translate('screenTitles.featuredDeals') },
  },
  ForgotPassword: {
    path: '/account/forgot-password',
    options: { title: translate('screenTitles.forgotPassword') },
  },
  JoinNow: {
    path: '/account/join',
    webUrl: '/account/register',
    options: { headerTitle: translate('screenTitles.becomeAMember') },
  },
  Notifications: {
    path: '/account/notifications',
    options: { title: translate('screenTitles.notifications') },
  },
  ProductIndex: {
    path: ['/shop/pindex', '/shop/pindex/:categoryId', '/brands/pindex/:categoryId', '/pindex/:categoryId'],
    options: kNoHeader,
    getId: getListingId,
    linkParams: kListingParams,
  },
  Quiz: {
    path: '/account/quiz',
    options: { title: translate('screenTitles.quiz') },
    shouldHideBottomTabs: true,
    linkParams: ['quizEndScreenCode'],
  },
  Rewards: {
    path: '/account/rewards',
    webUrl: '/pages/rewards',
    options: { headerTitle: translate('screenTitles.rewards') },
  },
  SignIn: {
    path: '/account/sign-in',
    webUrl: '/account/login',
    options: { headerTitle: translate('common.signIn') },
  },
  WebView: {
    path: '/external',
    options: kNoHeader,
    linkParams: ['uri'],
    tellsOfLinks: true,
  },
  NotFound: {
    path: '*',
    options: { title: translate('notFound.title'), headerBackVisible: true },
  },
  PDP: {
    path: '/product/:productId',
    webUrl: '/products/:productId',
    options: kNoHeader,
    // A list of references reads as its items joined by a comma.
    getId: ({ params }) => `${params?.productId}_${params?.nostoRef ?? ''}`,
    shouldHideBottomTabs: true,
    linkParams: ['title', 'preselection', 'ref', 'nostoRef'],
  },
  FollowSocials: {
    // The shop's name at the social networks
    options: { headerTitle: translate('screenTitles.followSocials') },
  },
  LivestreamWebView: {
    path: '/livestream',
    webUrl: '/pages/live',
    options: kNoHeader,
  },
  Landing: {
    path: '/landing/:landingId',
    options: { title: '' },
    getId: ({ params }) => params?.landingId,
    linkParams: ['title', 'ref'],
  },
}

export const screenRoutes: ScreenRoute[] = Object.entries(kScreens).map(([key, route]) => ({
  name: ScreenName[key as ScreenKey],
  ...route,
}))

export const modalRoutes: ModalRoute[] = Object.values(ModalName).map((name) =>
  name === ModalName.Camera ? { name, fullScreen: true } : { name },
)

/** The buttons of the tab bar, from left to right. */
const kTabs: Record<AppTabs, Omit<TabConfig, 'name'>> = {
  [AppTabs.HOME_TAB]: { pathPrefix: '/', icon: 'tabHome', selectedIcon: 'tabHomeActive' },
  [AppTabs.BRANDS_TAB]: { pathPrefix: 'brands', icon: 'tabAz', selectedIcon: 'tabAzActive' },
  [AppTabs.SHOP_TAB]: { pathPrefix: 'shop', icon: 'tabShop', selectedIcon: 'tabShopActive' },
  [AppTabs.CART_TAB]: { pathPrefix: 'cart', icon: 'tabCart', selectedIcon: 'tabCartActive' },
  [AppTabs.ACCOUNT_TAB]: { pathPrefix: 'account', icon: 'tabAccount', selectedIcon: 'tabAccountActive' },
}

export const appTabs: TabConfig[] = Object.entries(kTabs).map(([name, tab]) => ({
  name: name as AppTabs,
  ...tab,
}))

export const appNav = new AppNav({ appTabs, screenRoutes, modalRoutes })
