import { Analytics } from '@/analytics'
import { translate } from '@/i18n'
import { convertFilterStringToRefinements } from '@/services/partner/query/filterString'
import { keepSeenProduct, type SeenProduct } from '@/store/seenProduct'
import { type ImageSearchQuery, type ProductPreselection, SearchFacet, type SwatchColor } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { getProductResId } from '@/utils/ids'
import { isEqual } from '@/utils/isEqual'
import { createNewest } from '@/utils/results/newest'
import { addToSearchHistory, type SearchHistoryEntry } from '@/utils/searchHistory'
import { useIsInView } from './focus'
import { showModal } from './modals'
import { ModalName, ScreenName } from './names'
import { useAppNavigation } from './useAppNavigation'

export type ProductNavigatorOptions = {
  /** How the page is opened; on top of the current one unless told otherwise. */
  method?: 'open' | 'push' | 'replace'
  nostoRef?: string | string[]
  preselection?: ProductPreselection
}

/** Opens the page of a product, which shows at once what is known of it. */
export function useProductNavigator() {
  const navigation = useAppNavigation()
  return (
    product: SeenProduct,
    { method = 'push', nostoRef, preselection }: ProductNavigatorOptions = {},
  ) => {
    const [resourceId] = getProductResId(product.id)
    const productId = product.resourceId ?? resourceId ?? ''
    keepSeenProduct(product)
    navigation[method](ScreenName.PDP, { productId, title: product.title, nostoRef, preselection })
  }
}

type Campaign = { fullCategoryId?: string | string[] }

/** Opens the page of a recommended product, which names the campaign that brought the shopper there. */
export function useNostoProductNavigator(defaultCampaign?: Campaign) {
  const openProduct = useProductNavigator()
  return (product: SeenProduct, campaign = defaultCampaign, options?: ProductNavigatorOptions) =>
    openProduct(product, { nostoRef: campaign?.fullCategoryId, ...options })
}

/** Remembers a search. A history that cannot be written never stops the search itself. */
const remember = (entry: SearchHistoryEntry) => addToSearchHistory(entry).catch(reportError)

// Wherever they were pressed
const similarSearches = createNewest()

/** Searches for products that look like a picture, on a page of its own or in a sheet. Only the newest press counts. */
export function useFindSimilarNavigator(fromPdp = false, asModal = false) {
  const { push } = useAppNavigation()
  const openProduct = useProductNavigator()
  const isInView = useIsInView()
  return async (picture: ImageSearchQuery | Promise<ImageSearchQuery>) => {
    const isNewest = similarSearches.start()
    const query = await Promise.resolve(picture).catch(reportError)
    if (!query || !isNewest() || !isInView()) return
    if (fromPdp) Analytics.trackDiscoveryButtonClickPDP()
    else Analytics.trackDiscoveryButtonClickPLP()

    const { imagePreview, base64Image } = query
    await remember({ title: translate('search.similarTo'), image: { imagePreview, base64Image } })
    if (!isNewest() || !isInView()) return
    if (!asModal) {
      push(ScreenName.ProductIndex, { query, title: translate('screenTitles.findSimilar') })
      return
    }
    const title = translate('screenTitles.findSimilarModal')
    const product = await showModal(ModalName.FindSimilar, { query, title }).catch(noop)
    if (product) openProduct(product)
  }
}

/** Lists the products of a brand. */
export function useBrandNavigator() {
  const { push } = useAppNavigation()
  return (title: string) => {
    const refinements = { [SearchFacet.brand]: { values: { [SearchFacet.brand]: [title] } } }
    // In a browser the address says it too, where a link can: the name alone would find other brands as well.
    const link = `${SearchFacet.brand}|${title}`
    const filters = isEqual(convertFilterStringToRefinements(link), refinements) ? link : undefined
    push(ScreenName.ProductIndex, { title, filters, query: { keyword: title, refinements } })
  }
}

type Card = { url?: string; title?: string }

/** Follows the link of a content card, or does what the caller wants instead. */
export function useCardNavigator<T extends Card>(override?: (card: T) => unknown) {
  const { push } = useAppNavigation()
  return (card: T) => () => (override ? override(card) : push(card.url, { title: card.title }))
}

function useColorSearch() {
  const { push } = useAppNavigation()
  return async (title: string, color: SwatchColor) => {
    await remember({ title, swatch: color })
    push(ScreenName.ProductIndex, {
      title: translate('screenTitles.searchWithColor'),
      searchByColor: color,
    })
  }
}

export function useSearchByColorPreset() {
  const search = useColorSearch()
  return async ([color]: SwatchColor[]) => {
    if (color) await search(translate('search.color'), color)
  }
}

export function useSearchByColorHex() {
  const search = useColorSearch()
  return (hexCode: string) =>
    search(translate('search.colorMatch'), { title: hexCode, hexCode } as SwatchColor)
}
