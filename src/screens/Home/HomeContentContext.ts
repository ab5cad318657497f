import { createContext } from 'react'
import type { NostoCampaigns, NostoSlotResults } from '@/services/nosto'
import type { HomeScreenContent } from '@/types'
import { type APIResult, createEmptyAPIResult } from '@/utils/results'

export type FrontPageSlot = keyof typeof NostoCampaigns.frontPage
export type FrontPageCampaigns = NostoSlotResults<FrontPageSlot>

export type HomeContent = {
  cms: HomeScreenContent | null
  cmsLoading: boolean
  /** Loading until the first visit has ended; later ones replace what is shown without a skeleton. */
  recommendations: APIResult<FrontPageCampaigns>
}

export const HomeContentContext = createContext<HomeContent>({
  cms: { brandCarousel: [], promoCarousel: [], announcementBar: {} },
  cmsLoading: false,
  recommendations: createEmptyAPIResult(),
})
