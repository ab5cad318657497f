import { QuizGenderPaths, type StylePreferences } from '@/types'
import { getProductResId } from '@/utils/ids'

type QuizOptions = StylePreferences['options']
type ViewedProduct = { id: string; resourceId?: string }

const kMaxFavorites = 5
const kMaxViewed = 2
const kNone = 'null'

function takeFilled(ids: (string | undefined)[], limit: number) {
  const gap = ids.findIndex((id) => !id)
  return ids.slice(0, Math.min(limit, gap < 0 ? ids.length : gap))
}

const selectedIn = (options: QuizOptions | undefined, prompt: string) =>
  Object.entries(options?.[prompt] ?? {}).flatMap(([id, selected]) => (selected ? [id] : []))

const tagOf = (ids: string[]) => ids.join(',') || kNone

function genderTag(options?: QuizOptions) {
  const chosen = selectedIn(options, 'gender')
  if (chosen.includes(QuizGenderPaths.WOMENSWEAR)) return 'women'
  return chosen.includes(QuizGenderPaths.MENSWEAR) ? 'men' : kNone
}

/** What the shopper likes, as the Discover feed wants to know it. */
export function discoverRequestParams(
  options: QuizOptions | undefined,
  favoriteProductIds: string[] = [],
  recentlyViewed: ViewedProduct[] = [],
  favoriteBrandIds: string[] = [],
) {
  const viewedIds = recentlyViewed
    .slice(0, kMaxViewed)
    .map((product) => product && (product.resourceId || getProductResId(product.id)[0]))
  const products = [...takeFilled(favoriteProductIds, kMaxFavorites), ...takeFilled(viewedIds, kMaxViewed)]
  const colors = tagOf(selectedIn(options, 'colors'))
  return {
    products: products.join('|') || undefined,
    genderTag: genderTag(options),
    patternTag: colors,
    productTypeTag: tagOf(selectedIn(options, 'additionalInterests')),
    brandTag: tagOf([...selectedIn(options, 'brands'), ...favoriteBrandIds]),
    styleTag: tagOf(selectedIn(options, 'styles')),
    occasionTag: kNone,
    colorTag: colors,
  }
}
