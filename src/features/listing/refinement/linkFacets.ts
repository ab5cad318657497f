import { formatDate, translate } from '@/i18n'
import { SearchFacet } from '@/types'
import { kTrendingVelocity } from '@/utils/productFlags'
import { startOfJustIn } from '@/utils/products'

/** Says what a value asks for; nothing when it leaves no product out. */
type Describe = (value: string) => string | undefined

const without = (title: string) => translate('filter.without', { title })

const flag =
  (title: string): Describe =>
  (value) =>
    /^(1|true)$/i.test(value) ? title : without(title)

const sinceDate: Describe = (date) =>
  new Date(date) >= startOfJustIn()
    ? translate('common.justIn')
    : translate('filter.since', { date: formatDate(date) || date })

const ends = (range: string) => range.split('-').map(Number) as [from: number, to: number]
const percent = (part: number) => Math.round(part * 100)

const discount: Describe = (range) => {
  const [from, to] = ends(range)
  if (to < 1) return translate('filter.discountRange', { from: percent(from), to: percent(to) })
  return from > 0 ? translate('filter.discountFrom', { from: percent(from) }) : undefined
}

const views: Describe = (range) => {
  const [from, to] = ends(range)
  const title = translate('common.trendingToday')
  if (to <= kTrendingVelocity) return without(title)
  return from > 0 ? title : undefined
}

/** What only links can ask for: the bar has no filter for it. */
const kLinkFacets: Partial<Record<string, Describe>> = {
  [SearchFacet.activePromo]: flag(translate('deals.allDeals')),
  [SearchFacet.createDate]: sinceDate,
  [SearchFacet.discount]: discount,
  [SearchFacet.oneDayPageViewVelocity]: views,
  [SearchFacet.siteDisplay]: flag(translate('productIndex.exclusive')),
  [SearchFacet.topSeller]: flag(translate('common.bestSeller')),
}

/** The words for the values of a facet. Other facets have values that are words themselves. */
export function describeLinkValues(facet: string, values: string[]): string[] {
  const describe = kLinkFacets[facet]
  if (!describe) return values
  const words = values.flatMap((value) => describe(value) ?? [])
  // With its opposite, a choice leaves no product out.
  return words.some((title) => words.includes(without(title))) ? [] : words
}
