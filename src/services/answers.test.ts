import { sandbox } from '@test/sandbox'
import { createGid } from '@/utils/ids'
import { getCurrencyValue } from '@/utils/money'
import type { StoredCustomerToken } from '@/utils/persistentStorage'
import { miraklAdsDataSource } from './ads'
import { influencerDataSource as ambassador, obtainAccessToken } from './ambassador'
import { chatDataSource } from './chat'
import { askDato } from './dato/client'
import { categoryMenu } from './dato/normalizers/categoryMenu'
import { colorSwatches } from './dato/normalizers/colorSwatches'
import { influencerExplainer } from './dato/normalizers/influencer'
import { landingPage } from './dato/normalizers/landingPage'
import { pdpContent } from './dato/normalizers/pdpContent'
import { quizPage } from './dato/normalizers/quiz'
import { azScreenBrands, collectionScreen, dealsScreen, homeScreen } from './dato/normalizers/screens'
import { storefront, vendorSettings } from './dato/normalizers/sellers'
import { assistantPrompts, rewardsFaq } from './dato/normalizers/texts'
import * as cms from './dato/sdk/generated/graphql'
import { favoritesDataSource as favorites } from './favorites'
import { fitPredictorDataSource } from './fitPredictor'
import { partnerDataSource as partner } from './partner'
import { shopifyDataSource } from './shopify'

const [ben, maya, cleo] = [7003, 7004, 7005].map((number) => createGid('Customer', number)) as [
  string,
  string,
  string,
]
const theo = { customerId: createGid('Customer', 7008), email: 'theo@shop.test' }
const price = getCurrencyValue(287.5)
const dress = { id: createGid('Product', 101), title: '', images: [], price }
const line = {
  variantId: createGid('ProductVariant', 10101),
  price,
  quantity: 1,
  vendorId: 'Acme',
  brandName: 'Acme',
  primaryCategoryId: 'women/dresses',
}
let session: StoredCustomerToken

const readers: Record<string, () => Promise<unknown>> = {
  'member of the program': () => partner.fetchCustomerLoyalty(ben),
  'tiers of the program': () => partner.fetchLoyaltyStaticConfig(),
  'point history': () => partner.fetchCustomerRewardHistory(ben),
  'points for a cart': () => partner.fetchProductPotential({ products: [line] }),
  'open activities': () => partner.fetchEligibleActivities(ben),
  campaigns: () => partner.fetchCampaigns(),
  'e-mail preferences': () => partner.fetchCommunicationPreferences('ben@shop.test'),
  'push subscriptions': () => partner.fetchPushSubscriptions(cleo),
  'style preferences': () => partner.fetchShoppingStylePreferences(cleo),
  'Discover feed': () => partner.fetchDiscoverFeed(undefined, [], [], [], 2),
  suggestions: () => partner.searchSuggestion('dre'),
  search: () => partner.fetchProductIndex({ keyword: 'sweater', limit: 3 }),
  deals: () => partner.fetchDeals(2),
  brands: () => partner.fetchBrands(),
  categories: () => partner.fetchCategories(),
  'last day of return': () => partner.fetchReturnBoundary('986'),
  seller: () => partner.fetchReturnsShop('Acme'),
  'partner token': () => partner.generateShopifyJwt(theo.customerId, theo.email, session.token),
  'favorite products': () => favorites.fetchFavoriteProducts(maya),
  'favorite brands': () => favorites.fetchFavoriteBrands(maya),
  'saved items': () => favorites.fetchSaveForLater(maya),
  ads: () => miraklAdsDataSource.fetchSponsoredProducts('101'),
  assistant: () => chatDataSource.chat('Do you have a silk dress?', []),
  'advice on sizes': () => fitPredictorDataSource.widget(dress),
  enrollment: () => ambassador.fetchEnrollment(theo),
  commissions: () => ambassador.fetchCommissions(theo),
  'ambassador points': () => ambassador.fetchRewardPoints(theo),
  balances: () => ambassador.fetchBalances(theo),
  'commission history': () => ambassador.fetchTransactions(theo, 1, 2),
  'payment history': () => ambassador.fetchPayments(theo, 1, 2),
  'payout account': () => ambassador.fetchWithdrawals(theo),
}

const width = 390

/** An answer without a customer ends the session. */
async function signedIn<T>(read: () => Promise<T>) {
  await shopifyDataSource.persistentStorage.setToken(session)
  return read()
}

/** Their schemas vouch for the types, but an entry may still be broken. */
const graphReaders: Record<string, () => Promise<unknown>> = {
  product: () => shopifyDataSource.fetchProduct('114'),
  products: () => shopifyDataSource.fetchProducts(['102', '107']),
  orders: () => signedIn(() => shopifyDataSource.fetchOrders()),
  addresses: () => signedIn(() => shopifyDataSource.fetchSavedAddresses()),
  'Home’s cards': async () =>
    homeScreen(await askDato(cms.HomeScreenDocument, { brandCardWidth: width, promoCardWidth: width })),
  'brand cards': async () =>
    azScreenBrands(await askDato(cms.BrandsScreenDocument, { brandCardWidth: width })),
  collections: async () =>
    collectionScreen(
      await askDato(cms.CollectionsDocument, { collectionCardAspect: '7:10', collectionCardWidth: width }),
    ),
  'featured deals': async () => dealsScreen(await askDato(cms.DealsScreenDocument, {})),
  'category menu': async () => categoryMenu(await askDato(cms.CategoryCardsDocument, {})),
  colors: async () => colorSwatches(await askDato(cms.ColorSwatchesDocument, {})),
  'landing page': async () =>
    landingPage(await askDato(cms.LandingPageDocument, { id: 'summer', screenWidth: width })),
  quiz: async () => quizPage(await askDato(cms.QuizDocument, {})),
  'questions and answers': async () => rewardsFaq(await askDato(cms.RewardsFaqDocument, {})),
  prompts: async () => assistantPrompts(await askDato(cms.ShoppingAssistantDocument, {})),
  'ambassador texts': async () => influencerExplainer(await askDato(cms.BrandAmbassadorDocument, {})),
  'product messages': async () => pdpContent(await askDato(cms.PdpContentDocument, {})),
  storefront: async () =>
    storefront(await askDato(cms.StorefrontDocument, { storefrontId: 'store-acme', bannerWidth: width })),
  'seller’s settings': async () =>
    vendorSettings((await askDato(cms.VendorDocument, { vendorId: 'Acme' })).vendor!),
}

beforeAll(async () => {
  const socialLinks = [{ channel: 'tiktok', link: '@theo' }]
  const saved = [10101, 10102]
  await sandbox.data({
    customers: [
      { id: 7003, expirations: [{ points: 5, expirationDate: '2030-01-01' }] },
      { id: 7004, favorites: { saved } },
      { id: 7008, ambassador: { socialLinks }, addresses: [{ id: 9001 }, { id: 9002 }] },
    ],
    orders: [
      { customer: 7008, lines: [{ variant: 10101, tracking: '' }, { variant: 10201 }] },
      { customer: 7008 },
    ],
  })
  session = await shopifyDataSource.login(theo.email, 'Passw0rd1')
  await obtainAccessToken(theo)
})

type Place = (string | number)[]

const kMostEntries = 10
/** Enough of an answer, since it is read again for each damage. */
const shortened = (answer: unknown) =>
  JSON.parse(JSON.stringify(answer), (_, value) =>
    Array.isArray(value) ? value.slice(0, kMostEntries) : value,
  )

/** Each field once: the first entry of a list that has it stands for all. */
function placesIn(value: unknown, place: Place = [], seen = new Set<string>()): Place[] {
  if (typeof value !== 'object' || value === null) return []
  return Object.entries(value).flatMap(([name, field]) => {
    const own = [...place, Array.isArray(value) ? Number(name) : name]
    const kind = own.map((step) => (typeof step === 'number' ? '*' : step)).join('.')
    const isNew = field !== null && !seen.has(kind)
    if (isNew) seen.add(kind)
    return [...(isNew ? [own] : []), ...placesIn(field, own, seen)]
  })
}

const at = (answer: unknown, place: Place) => place.reduce((holder: any, name) => holder[name], answer)

/** A copy with another value in one place; without a value the field or entry is missing. */
function damage(answer: unknown, place: Place, value?: unknown) {
  const copy = structuredClone(answer)
  const [holder, name] = [at(copy, place.slice(0, -1)), place.at(-1)!]
  if (value === undefined && Array.isArray(holder)) holder.splice(Number(name), 1)
  else holder[name] = value
  return copy
}

/** What a result holds, such as "results.*.points: Number", for each of its texts, numbers and so on. */
function contentOf(value: unknown, place = ''): string[] {
  if (value === undefined) return []
  const kind = value === null ? 'null' : (value as object).constructor.name
  if (kind !== 'Object' && kind !== 'Array') return [`${place}: ${kind}`]
  return Object.entries(value as object).flatMap(([name, field]) =>
    contentOf(field, `${place}.${name.replace(/\d+/g, '*')}`),
  )
}

const kDamages = [null, undefined, 'text', '', 7, 0, true, [], {}]
const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'null' : typeof value)

async function findFaults(read: () => Promise<unknown>, damages: unknown[], isTyped: boolean) {
  const send = fetch
  const answering = jest.spyOn(globalThis, 'fetch')
  let sound: unknown
  answering.mockImplementationOnce(async (...request) => {
    sound = shortened(await (await send(...request)).json())
    return Response.json(sound)
  })
  const whole = contentOf(await read())
  const readAgain = (answer: unknown) => {
    answering.mockImplementationOnce(async () => Response.json(answer))
    return read().then(contentOf)
  }

  const faults: string[] = []
  for (const place of placesIn(sound)) {
    const entry = place.slice(0, place.findLastIndex((name) => typeof name === 'number') + 1)
    const least = entry.length > 0 ? (await readAgain(damage(sound, entry))).length : undefined
    for (const value of damages.filter((other) => kindOf(other) !== kindOf(at(sound, place)))) {
      const what = `${place.join('.')} = ${JSON.stringify(value)}`
      try {
        const content = await readAgain(damage(sound, place, value))
        if (!isTyped)
          faults.push(...content.filter((kind) => !whole.includes(kind)).map((kind) => `${what}: ${kind}`))
        if (least && content.length < least) faults.push(`${what}: ${least - content.length} lost`)
      } catch (error) {
        // What does not belong to an entry may be all that was asked for.
        if (least || (!isTyped && !/Missing or of another type|Unable to find/.test(`${error}`)))
          faults.push(`${what}: ${error}`)
      }
    }
  }
  answering.mockRestore()
  return faults
}

test.each(Object.entries(readers))('a damaged field costs no more than its entry: %s', async (_, read) => {
  expect(await findFaults(read, kDamages, false)).toEqual([])
})

test.each(Object.entries(graphReaders))('a broken entry costs no more than itself: %s', async (_, read) => {
  expect(await findFaults(read, [null, undefined], true)).toEqual([])
})
