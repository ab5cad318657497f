import { translate } from '@/i18n'
import { AppNav } from './AppNav'
import { getCategoryId, getListingId } from './listingId'
import { kListingParams } from './listingParams'
import { AppTabs, ModalName, ScreenName } from './names'
import type { ModalRoute, ScreenRoute, TabConfig } from './types'

const kNoHeader = { headerShown: false }

const screen = (key: keyof typeof ScreenName, route: Omit<ScreenRoute, 'name'>): ScreenRoute => ({
  name: ScreenName[key],
  ...route,
})

/** Every screen, in the order in which the tabs' stacks hold them. */
export const screenRoutes: ScreenRoute[] = [
  screen('AccountDetails', {
    tab: AppTabs.ACCOUNT_TAB,
    initialRoute: true,
    path: '/account',
    options: kNoHeader,
  }),
  screen('AddressBook', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/address-book',
    options: { headerTitle: translate('screenTitles.addressBook') },
  }),
  screen('AddressForm', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/address-book/:addressId',
    options: { headerTitle: translate('addressBook.editAddress') },
  }),
  screen('InfluencerWebView', {
    tab: AppTabs.ACCOUNT_TAB,
    options: kNoHeader,
  }),
  screen('ContactUs', {
    tab: AppTabs.ACCOUNT_TAB,
    options: { headerTitle: translate('screenTitles.contactUs') },
  }),
  screen('Favorites', {
    path: '/account/favorites',
    options: { headerTitle: translate('screenTitles.favorites') },
  }),
  screen('InfluencerProgram', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/influencer',
    webUrl: '/pages/influencer',
    options: { headerTitle: translate('screenTitles.influencerProgram') },
  }),
  screen('ManagePassword', {
    tab: AppTabs.ACCOUNT_TAB,
    options: { title: translate('screenTitles.managePassword') },
  }),
  screen('OrderDetails', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orders/:orderId',
    options: { title: translate('screenTitles.orderDetails') },
  }),
  screen('Orders', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orders',
    options: { title: translate('screenTitles.orders') },
  }),
  screen('Profile', {
    tab: AppTabs.ACCOUNT_TAB,
    options: { headerTitle: translate('screenTitles.profile') },
  }),
  screen('ShoppingPreferences', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/shopping-preferences',
    options: { headerTitle: translate('screenTitles.quiz') },
  }),
  screen('TrackingInfoWebView', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orderTrackingInfo/:orderId',
    options: { headerTitle: translate('screenTitles.trackingInfo') },
    linkParams: ['uri'],
    tellsOfLinks: true,
  }),
  screen('Brands', {
    tab: AppTabs.BRANDS_TAB,
    initialRoute: true,
    path: '/brands',
    webUrl: '/pages/brands',
    options: { headerTitle: translate('screenTitles.brands') },
    linkParams: ['tab'],
  }),
  screen('BrandsList', {
    tab: AppTabs.BRANDS_TAB,
    path: '/brands/list',
    options: ({ route }) => ({
      headerTitle: translate(
        route.params?.isLuxe === true ? 'screenTitles.brandsListLuxe' : 'screenTitles.brandsList',
      ),
    }),
    linkParams: ['isLuxe', 'search'],
  }),
  screen('Home', {
    tab: AppTabs.HOME_TAB,
    initialRoute: true,
    path: '',
    options: kNoHeader,
  }),
  screen('Cart', {
    tab: AppTabs.CART_TAB,
    initialRoute: true,
    path: '/bag',
    options: { headerTitle: translate('screenTitles.cart'), freezeOnBlur: false },
  }),
  screen('Checkout', {
    tab: AppTabs.CART_TAB,
    options: { headerTitle: translate('screenTitles.checkout') },
  }),
  screen('Shop', {
    tab: AppTabs.SHOP_TAB,
    initialRoute: true,
    path: '/shop',
    options: { headerTitle: translate('screenTitles.shop') },
  }),
  screen('SearchWithPhoto', {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/search-photo',
    options: { headerTitle: translate('screenTitles.searchWithPhoto') },
  }),
  screen('SearchWithColor', {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/search-color',
    options: { headerTitle: translate('screenTitles.searchWithColor') },
  }),
  screen('ShoppingAssistant', {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/assistant',
    options: { headerTitle: translate('screenTitles.shoppingAssistant') },
  }),
  screen('BetaProgramInfo', {
    options: { headerTitle: translate('screenTitles.betaProgram') },
  }),
  screen('CollectionList', {
    path: '/shop/collections',
    options: { title: translate('screenTitles.collections') },
  }),
  screen('CollectionProductIndex', {
    path: '/shop/collections/:categoryId',
    webUrl: '/collections/:categoryId',
    options: kNoHeader,
    getId: getCategoryId,
    linkParams: kListingParams,
  }),
  screen('FeaturedDeals', {
    path: '/shop/featured-deals',
    options: { headerTitle: translate('screenTitles.featuredDeals') },
  }),
  screen('ForgotPassword', {
    path: '/account/forgot-password',
    options: { title: translate('screenTitles.forgotPassword') },
  }),
  screen('JoinNow', {
    path: '/account/join',
    webUrl: '/account/register',
    options: { headerTitle: translate('screenTitles.becomeAMember') },
  }),
  screen('Notifications', {
    path: '/account/notifications',
    options: { title: translate('screenTitles.notifications') },
  }),
  screen('ProductIndex', {
    path: ['/shop/pindex', '/shop/pindex/:categoryId', '/brands/pindex/:categoryId', '/pindex/:categoryId'],
    options: kNoHeader,
    getId: getListingId,
    linkParams: kListingParams,
  }),
  screen('Quiz', {
    path: '/account/quiz',
    options: { title: translate('screenTitles.quiz') },
    shouldHideBottomTabs: true,
    linkParams: ['quizEndScreenCode'],
  }),
  screen('Rewards', {
    path: '/account/rewards',
    webUrl: '/pages/rewards',
    options: { headerTitle: translate('screenTitles.rewards') },
  }),
  screen('SignIn', {
    path: '/account/sign-in',
    webUrl: '/account/login',
    options: { headerTitle: translate('common.signIn') },
  }),
  screen('WebView', {
    path: '/external',
    options: kNoHeader,
    linkParams: ['uri'],
    tellsOfLinks: true,
  }),
  screen('NotFound', {
    path: '*',
    options: { title: translate('notFound.title'), headerBackVisible: true },
  }),
  screen('PDP', {
    path: '/product/:productId',
    webUrl: '/products/:productId',
    options: kNoHeader,
    // A list of references reads as its items joined by a comma.
    getId: ({ params }) => `${params?.productId}_${params?.nostoRef ?? ''}`,
    shouldHideBottomTabs: true,
    linkParams: ['title', 'preselection', 'ref', 'nostoRef'],
  }),
  screen('FollowSocials', {
    // The shop's name at the social networks
    options: { headerTitle: 'corvane' },
  }),
  screen('LivestreamWebView', {
    path: '/livestream',
    webUrl: '/pages/live',
    options: kNoHeader,
  }),
  screen('Landing', {
    path: '/landing/:landingId',
    options: { title: '' },
    getId: ({ params }) => params?.landingId,
    linkParams: ['title', 'ref'],
  }),
]

export const modalRoutes: ModalRoute[] = [
  { name: ModalName.AddAnniversary },
  { name: ModalName.AddBirthday },
  { name: ModalName.AddPhoneNumber },
  { name: ModalName.BrandFilter },
  { name: ModalName.Camera, fullScreen: true },
  { name: ModalName.CartItemAdd },
  { name: ModalName.CartItemEdit },
  { name: ModalName.CategoryFilter },
  { name: ModalName.ColorFilter },
  { name: ModalName.DeliveryAddress },
  { name: ModalName.EmailSubscription },
  { name: ModalName.FindSimilar },
  { name: ModalName.FollowFacebook },
  { name: ModalName.FollowInstagram },
  { name: ModalName.MembershipTiers },
  { name: ModalName.PaymentHistory },
  { name: ModalName.PickupLocations },
  { name: ModalName.PayPalLogin },
  { name: ModalName.PayPalLoginWebView },
  { name: ModalName.PointHistory },
  { name: ModalName.CashCommissionHistory },
  { name: ModalName.ProductCondition },
  { name: ModalName.ProductDetails },
  { name: ModalName.SignInOptions },
  { name: ModalName.SizeFilter },
  { name: ModalName.RewardsInformation },
  { name: ModalName.TakeOurSurvey },
  { name: ModalName.ValidateInstagramFollow },
  { name: ModalName.WebView },
]

/** The buttons of the tab bar, from left to right. */
export const appTabs: TabConfig[] = [
  { name: AppTabs.HOME_TAB, pathPrefix: '/', icon: 'tabHome', selectedIcon: 'tabHomeActive' },
  { name: AppTabs.BRANDS_TAB, pathPrefix: 'brands', icon: 'tabAz', selectedIcon: 'tabAzActive' },
  { name: AppTabs.SHOP_TAB, pathPrefix: 'shop', icon: 'tabShop', selectedIcon: 'tabShopActive' },
  { name: AppTabs.CART_TAB, pathPrefix: 'cart', icon: 'tabCart', selectedIcon: 'tabCartActive' },
  { name: AppTabs.ACCOUNT_TAB, pathPrefix: 'account', icon: 'tabAccount', selectedIcon: 'tabAccountActive' },
]

export const appNav = new AppNav({ appTabs, screenRoutes, modalRoutes })
