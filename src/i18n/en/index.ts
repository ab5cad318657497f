import a11y from './a11y.json'
import accessibility from './accessibility.json'
import account from './account.json'
import accountDetails from './accountDetails.json'
import accountFooter from './accountFooter.json'
import accountIncentives from './accountIncentives.json'
import addAnniversary from './addAnniversary.json'
import addBirthday from './addBirthday.json'
import addPhoneNumber from './addPhoneNumber.json'
import addressBook from './addressBook.json'
import addressForm from './addressForm.json'
import alerts from './alerts.json'
import brandsTab from './brandsTab.json'
import cart from './cart.json'
import cartOptions from './cartOptions.json'
import cashCommissionHistory from './cashCommissionHistory.json'
import categoryCarousel from './categoryCarousel.json'
import checkout from './checkout.json'
import common from './common.json'
import conditionGuide from './conditionGuide.json'
import contactUs from './contactUs.json'
import dealAlerts from './dealAlerts.json'
import deals from './deals.json'
import discountDisclaimer from './discountDisclaimer.json'
import emailAlerts from './emailAlerts.json'
import errorScreen from './errorScreen.json'
import errors from './errors.json'
import favorites from './favorites.json'
import filter from './filter.json'
import followInstagram from './followInstagram.json'
import followTwitter from './followTwitter.json'
import form from './form.json'
import home from './home.json'
import influencer from './influencer.json'
import joinNowForm from './joinNowForm.json'
import landings from './landings.json'
import livestream from './livestream.json'
import managePassword from './managePassword.json'
import menus from './menus.json'
import myOrderDetails from './myOrderDetails.json'
import myOrders from './myOrders.json'
import notFound from './notFound.json'
import notifications from './notifications.json'
import orderCarousel from './orderCarousel.json'
import pagination from './pagination.json'
import paymentHistory from './paymentHistory.json'
import pdp from './pdp.json'
import pointHistory from './pointHistory.json'
import productIndex from './productIndex.json'
import profileForm from './profileForm.json'
import quiz from './quiz.json'
import recentlyViewed from './recentlyViewed.json'
import returns from './returns.json'
import rewardsActivities from './rewardsActivities.json'
import rewardsInformation from './rewardsInformation.json'
import rewardsOptOut from './rewardsOptOut.json'
import rewardsPotential from './rewardsPotential.json'
import rewardsStatus from './rewardsStatus.json'
import screenTitles from './screenTitles.json'
import search from './search.json'
import searchWithPhoto from './searchWithPhoto.json'
import shareFacebook from './shareFacebook.json'
import shipping from './shipping.json'
import shop from './shop.json'
import shoppingAssistant from './shoppingAssistant.json'
import shoppingPreferences from './shoppingPreferences.json'
import signIn from './signIn.json'
import sortOptions from './sortOptions.json'
import storefront from './storefront.json'
import takeOurSurvey from './takeOurSurvey.json'
import versionCheck from './versionCheck.json'
import zeroSearchResults from './zeroSearchResults.json'

/** Every text that the shopper sees or hears, in US English. */
export const englishStrings = {
  a11y,
  accessibility,
  account,
  accountDetails,
  accountFooter,
  accountIncentives,
  addAnniversary,
  addBirthday,
  addPhoneNumber,
  addressBook,
  addressForm,
  alerts,
  brandsTab,
  cart,
  cartOptions,
  cashCommissionHistory,
  categoryCarousel,
  checkout,
  common,
  conditionGuide,
  contactUs,
  dealAlerts,
  deals,
  discountDisclaimer,
  emailAlerts,
  errors,
  errorScreen,
  favorites,
  filter,
  followInstagram,
  followTwitter,
  form,
  home,
  influencer,
  joinNowForm,
  landings,
  livestream,
  managePassword,
  menus,
  myOrderDetails,
  myOrders,
  notFound,
  notifications,
  orderCarousel,
  pagination,
  paymentHistory,
  pdp,
  pointHistory,
  productIndex,
  profileForm,
  quiz,
  recentlyViewed,
  returns,
  rewardsActivities,
  rewardsInformation,
  rewardsOptOut,
  rewardsPotential,
  rewardsStatus,
  screenTitles,
  search,
  searchWithPhoto,
  shareFacebook,
  shipping,
  shop,
  shoppingAssistant,
  shoppingPreferences,
  signIn,
  sortOptions,
  storefront,
  takeOurSurvey,
  versionCheck,
  zeroSearchResults,
}
