import type { TabRoute } from '@/components/TabBar'
import { NostoCampaigns } from '@/services/nosto'
import type { ProductRecord } from '@/types'
import type { FrontPageCampaigns, FrontPageSlot } from '../HomeContentContext'

export enum RecTabKeys {
  FOR_YOU = 'for-you',
  CURATED_1 = 'curated1',
  CURATED_2 = 'curated2',
  CURATED_3 = 'curated3',
  CURATED_4 = 'curated4',
}

export type RecommendationTabRoute = TabRoute & { nostoKey: FrontPageSlot; products: ProductRecord[] }

const kTabs: { [slot in FrontPageSlot]?: { key: RecTabKeys; fewestProducts: number } } = {
  forYou: { key: RecTabKeys.FOR_YOU, fewestProducts: 0 },
  curated1: { key: RecTabKeys.CURATED_1, fewestProducts: 0 },
  curated2: { key: RecTabKeys.CURATED_2, fewestProducts: 0 },
  curated3: { key: RecTabKeys.CURATED_3, fewestProducts: 0 },
  curated4: { key: RecTabKeys.CURATED_4, fewestProducts: 3 },
}

export const isFrontPageNostoKey = (key: string): key is FrontPageSlot => key in NostoCampaigns.frontPage

/** The slots that have a tab, in the order of the service's answer. */
export const nostoTabRoutes = (campaigns?: FrontPageCampaigns): RecommendationTabRoute[] =>
  Object.entries(campaigns ?? {}).flatMap(([nostoKey, { title = '', products }]) => {
    if (!isFrontPageNostoKey(nostoKey)) return []
    const tab = kTabs[nostoKey]
    return tab && products.length >= tab.fewestProducts ? [{ key: tab.key, nostoKey, title, products }] : []
  })
