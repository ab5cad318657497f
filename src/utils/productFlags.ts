import type { ProductFlag, ProductTagFlags } from '@/types'
import { asNumber, type Served } from './answers'

/** The views of a day, as a part of all, from which a product counts as trending. */
export const kTrendingVelocity = 0.00004

type Reader = (product: Served) => boolean

const always: Reader = () => true
const never: Reader = () => false
const isTopSeller: Reader = ({ TopSeller }) => TopSeller === true
const isTrending: Reader = ({ OneDayPageViewVelocity }) =>
  (asNumber(OneDayPageViewVelocity) ?? 0) >= kTrendingVelocity

/** Who tells of a flag: a tag of the same name, a product of the search, a paid placement. */
const kFlags: Record<ProductFlag, { isTag: boolean; inSearch: Reader; inAds: Reader }> = {
  bestSeller: { isTag: true, inSearch: isTopSeller, inAds: isTopSeller },
  trendingToday: { isTag: true, inSearch: isTrending, inAds: isTrending },
  editorspick: { isTag: true, inSearch: ({ Editorspick }) => Editorspick === true, inAds: never },
  private: { isTag: true, inSearch: never, inAds: never },
  siteDisplay: { isTag: true, inSearch: never, inAds: never },
  isAd: { isTag: false, inSearch: never, inAds: always },
}
const kNames = Object.keys(kFlags) as ProductFlag[]

export const isFlagTag = (tag: string): tag is ProductFlag =>
  kNames.some((name) => name === tag && kFlags[name].isTag)

export const productFlags = (product: Served, source: 'inSearch' | 'inAds'): ProductTagFlags =>
  Object.fromEntries(kNames.filter((name) => kFlags[name][source](product)).map((name) => [name, true]))
