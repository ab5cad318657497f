import { translate } from '@/i18n'
import { AppNav } from './AppNav'
import { getCategoryId, getListingId } from './listingId'
import { AppTabs, ModalName, ScreenName } from './names'
import type { ModalRoute, ScreenRoute, TabConfig } from './types'

const kNoHeader = { headerShown: false }
const kListingParams = ['title', 'term', 'orderBy', 'filters', 'colorHex', 'loginRequired', 'ref']

const screen = (
  key: keyof typeof ScreenName,
  component: string,
  route: Omit<ScreenRoute, 'name' | 'component'>,
): ScreenRoute => ({ name: ScreenName[key], component, ...route })

/** Every screen, in the order in which the tabs' stacks hold them. */
export const screenRoutes: ScreenRoute[] = [
  screen('AccountDetails', 'Account', {
    tab: AppTabs.ACCOUNT_TAB,
    initialRoute: true,
    path: '/account',
    options: kNoHeader,
  }),
  screen('AddressBook', 'AddressBook', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/address-book',
    options: { headerTitle: translate('screenTitles.addressBook') },
  }),
  screen('AddressForm', 'AddressEdit', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/address-book/:addressId',
    options: { headerTitle: translate('addressBook.editAddress') },
  }),
  screen('InfluencerWebView', 'InfluencerWebView', {
    tab: AppTabs.ACCOUNT_TAB,
    options: kNoHeader,
  }),
  screen('ContactUs', 'ContactUs', {
    tab: AppTabs.ACCOUNT_TAB,
    options: { headerTitle: translate('screenTitles.contactUs') },
  }),
  screen('Favorites', 'Favorites', {
    path: '/account/favorites',
    options: { headerTitle: translate('screenTitles.favorites') },
  }),
  screen('InfluencerProgram', 'Influencer', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/influencer',
    webUrl: '/pages/influencer',
    options: { headerTitle: translate('screenTitles.influencerProgram') },
  }),
  screen('ManagePassword', 'ManagePassword', {
    tab: AppTabs.ACCOUNT_TAB,
    options: { title: translate('screenTitles.managePassword') },
  }),
  screen('OrderDetails', 'OrderDetails', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orders/:orderId',
    options: { title: translate('screenTitles.orderDetails') },
  }),
  screen('Orders', 'Orders', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orders',
    options: { title: translate('screenTitles.orders') },
  }),
  screen('Profile', 'Profile', {
    tab: AppTabs.ACCOUNT_TAB,
    options: { headerTitle: translate('screenTitles.profile') },
  }),
  screen('ShoppingPreferences', 'ShoppingPreferences', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/shopping-preferences',
    options: { headerTitle: translate('screenTitles.quiz') },
  }),
  screen('TrackingInfoWebView', 'TrackingInfoWebView', {
    tab: AppTabs.ACCOUNT_TAB,
    path: '/account/orderTrackingInfo/:orderId',
    options: { headerTitle: translate('screenTitles.trackingInfo') },
    linkParams: ['uri', 'title'],
    tellsOfLinks: true,
  }),
  screen('Brands', 'Brands', {
    tab: AppTabs.BRANDS_TAB,
    initialRoute: true,
    path: '/brands',
    webUrl: '/pages/brands',
    options: { headerTitle: translate('screenTitles.brands') },
    linkParams: ['tab'],
  }),
  screen('BrandsList', 'BrandsList', {
    tab: AppTabs.BRANDS_TAB,
    path: '/brands/list',
    options: ({ route }) => ({
      headerTitle: translate(
        route.params?.isLuxe === true ? 'screenTitles.brandsListLuxe' : 'screenTitles.brandsList',
      ),
    }),
    linkParams: ['isLuxe', 'search'],
  }),
  screen('Home', 'Home', {
    tab: AppTabs.HOME_TAB,
    initialRoute: true,
    path: '',
    options: kNoHeader,
  }),
  screen('Cart', 'Cart', {
    tab: AppTabs.CART_TAB,
    initialRoute: true,
    path: '/bag',
    options: { headerTitle: translate('screenTitles.cart'), freezeOnBlur: false },
  }),
  screen('Checkout', 'Checkout', {
    tab: AppTabs.CART_TAB,
    options: { headerTitle: translate('screenTitles.checkout') },
  }),
  screen('Shop', 'Shop', {
    tab: AppTabs.SHOP_TAB,
    initialRoute: true,
    path: '/shop',
    options: { headerTitle: translate('screenTitles.shop') },
  }),
  screen('SearchWithPhoto', 'SearchWithPhoto', {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/search-photo',
    options: { headerTitle: translate('screenTitles.searchWithPhoto') },
  }),
  screen('SearchWithColor', 'SearchWithColor', {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/search-color',
    options: { headerTitle: translate('screenTitles.searchWithColor') },
  }),
  screen('ShoppingAssistant', 'ShoppingAssistant', {
    tab: AppTabs.SHOP_TAB,
    path: '/shop/assistant',
    options: { headerTitle: translate('screenTitles.shoppingAssistant') },
  }),
  screen('BetaProgramInfo', 'BetaProgramInfo', {
    options: { headerTitle: translate('screenTitles.betaProgram') },
  }),
  screen('CollectionList', 'CollectionList', {
    path: '/shop/collections',
    options: { title: translate('screenTitles.collections') },
  }),
  screen('CollectionProductIndex', 'CollectionProductIndex', {
    path: '/shop/collections/:categoryId',
    webUrl: '/collections/:categoryId',
    options: kNoHeader,
    getId: getCategoryId,
    linkParams: kListingParams,
  }),
  screen('FeaturedDeals', 'FeaturedDeals', {
    path: '/shop/featured-deals',
    options: { headerTitle: translate('screenTitles.featuredDeals') },
  }),
  screen('ForgotPassword', 'ForgotPassword', {
    path: '/account/forgot-password',
    options: { title: translate('screenTitles.forgotPassword') },
  }),
  screen('JoinNow', 'JoinNow', {
    path: '/account/join',
    webUrl: '/account/register',
    options: { headerTitle: translate('screenTitles.becomeAMember') },
  }),
  screen('Notifications', 'NotificationSettings', {
    path: '/account/notifications',
    options: { title: translate('screenTitles.notifications') },
  }),
  screen('ProductIndex', 'ProductIndex', {
    path: ['/shop/pindex', '/shop/pindex/:categoryId', '/brands/pindex/:categoryId', '/pindex/:categoryId'],
    options: kNoHeader,
    getId: getListingId,
    linkParams: kListingParams,
  }),
  screen('Quiz', 'Quiz', {
    path: '/account/quiz',
    options: { title: translate('screenTitles.quiz') },
    shouldHideBottomTabs: true,
    linkParams: ['quizEndScreenCode'],
  }),
  screen('Rewards', 'Rewards', {
    path: '/account/rewards',
    webUrl: '/pages/rewards',
    options: { headerTitle: translate('screenTitles.rewards') },
  }),
  screen('SignIn', 'SignIn', {
    path: '/account/sign-in',
    webUrl: '/account/login',
    options: { headerTitle: translate('common.signIn') },
  }),
  screen('WebView', 'WebView', {
    path: '/external',
    options: kNoHeader,
    linkParams: ['uri', 'title'],
    tellsOfLinks: true,
  }),
  screen('NotFound', 'NotFound', {
    path: '*',
    options: { title: translate('notFound.title'), headerBackVisible: true },
  }),
  screen('PDP', 'PDP', {
    path: '/product/:productId',
    webUrl: '/products/:productId',
    options: kNoHeader,
    // A list of references reads as its items joined by a comma.
    getId: ({ params }) => `${params?.productId}_${params?.nostoRef ?? ''}`,
    shouldHideBottomTabs: true,
    linkParams: ['title', 'preselection', 'ref', 'nostoRef'],
  }),
  screen('FollowSocials', 'FollowSocials', {
    // The shop's name at the social networks
    options: { headerTitle: 'corvane' },
  }),
  screen('LivestreamWebView', 'LivestreamWebView', {
    path: '/livestream',
    webUrl: '/pages/live',
    options: kNoHeader,
  }),
  screen('Landing', 'LandingPage', {
    path: '/landing/:landingId',
    options: { title: '' },
    getId: ({ params }) => params?.landingId,
    linkParams: ['title', 'ref'],
  }),
]

export const modalRoutes: ModalRoute[] = [
  { name: ModalName.AddAnniversary, component: 'AddAnniversaryModal' },
  { name: ModalName.AddBirthday, component: 'AddBirthdayModal' },
  { name: ModalName.AddPhoneNumber, component: 'AddPhoneNumberModal' },
  { name: ModalName.BrandFilter, component: 'BrandFilterModal' },
  { name: ModalName.Camera, component: 'CameraModal', fullScreen: true },
  { name: ModalName.CartItemAdd, component: 'CartItemAdd' },
  { name: ModalName.CartItemEdit, component: 'CartItemEditModal' },
  { name: ModalName.CategoryFilter, component: 'CategoryFilter' },
  { name: ModalName.ColorFilter, component: 'ColorFilterModal' },
  { name: ModalName.DeliveryAddress, component: 'DeliveryAddressFormModal' },
  { name: ModalName.EmailSubscription, component: 'EmailSubscriptionModal' },
  { name: ModalName.FindSimilar, component: 'FindSimilarModal' },
  { name: ModalName.FollowFacebook, component: 'FollowFacebookModal' },
  { name: ModalName.FollowInstagram, component: 'FollowInstagramModal' },
  { name: ModalName.MembershipTiers, component: 'MembershipTiersModal' },
  { name: ModalName.PaymentHistory, component: 'PaymentHistoryModal' },
  { name: ModalName.PickupLocations, component: 'PickupLocationsModal' },
  { name: ModalName.PayPalLogin, component: 'PayPalLoginModal' },
  { name: ModalName.PayPalLoginWebView, component: 'PayPalLoginWebViewModal' },
  { name: ModalName.PointHistory, component: 'PointHistoryModal' },
  { name: ModalName.CashCommissionHistory, component: 'CashCommissionHistoryModal' },
  { name: ModalName.ProductCondition, component: 'ProductConditionModal' },
  { name: ModalName.ProductDetails, component: 'ProductDetails' },
  { name: ModalName.SignInOptions, component: 'SignInOptionsModal' },
  { name: ModalName.SizeFilter, component: 'SizeFilter' },
  { name: ModalName.RewardsInformation, component: 'RewardsInformation' },
  { name: ModalName.TakeOurSurvey, component: 'TakeOurSurveyModal' },
  { name: ModalName.ValidateInstagramFollow, component: 'ValidateInstagramFollowModal' },
  { name: ModalName.WebView, component: 'WebViewModal' },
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
