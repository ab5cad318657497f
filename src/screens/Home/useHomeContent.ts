import { startTransition, useRef, useState } from 'react'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { useDidAppearEvent } from '@/navigation'
import { useHomeScreenCms } from '@/services/dato'
import { NostoCampaigns, nostoDataSource } from '@/services/nosto'
import { selectCart, selectCustomerId } from '@/store/selectors'
import { useAppStore } from '@/store/store'
import type { CartRecord } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { createReading, renewReadings, useRenewal } from '@/utils/results'
import type { HomeContent } from './HomeContentContext'

const kFrontPage = 'corvane://'

/** What the sections show of the CMS and of the recommendation service, and the ways to ask again. */
export function useHomeContent() {
  const store = useAppStore()
  const { value: cms, loading, refetch } = useHomeScreenCms()
  const hasTabs = useFeatureFlag(FeatureFlagKey.ENABLE_PRODUCT_REC_TABS, false)
  const [recommendations, setRecommendations] = useState<HomeContent['recommendations']>({ loading: true })
  const [reading] = useState(createReading)
  useRenewal(reading.renew)
  const lastVisit = useRef<{ customerId?: string }>(undefined)

  const visit = (findCart: () => CartRecord | undefined = noop) =>
    reading.run(async (_, isNewest) => {
      lastVisit.current = { customerId: selectCustomerId(store.getState()) }
      setRecommendations(({ value }) => ({ loading: !value, value }))
      try {
        const value = await nostoDataSource.visitFrontPage(kFrontPage, NostoCampaigns.frontPage, findCart())
        // Three rows of tiles are drawn in steps, between which the shopper's finger is served.
        if (isNewest()) startTransition(() => setRecommendations({ loading: false, value }))
      } catch (error) {
        if (isNewest()) setRecommendations(({ value }) => ({ loading: false, value }))
        throw error
      }
    })
  const visitWithCart = () => visit(() => selectCart(store.getState())).catch(reportError)
  const reloadRecommendations = () => visit()

  useDidAppearEvent(() => {
    if (!lastVisit.current) return visitWithCart()
    // New recommendations would take the shopper's choice of a tab away.
    const isSameShopper = lastVisit.current.customerId === selectCustomerId(store.getState())
    if (!hasTabs || !isSameShopper) return reloadRecommendations().catch(reportError)
  })

  const refreshHomeContent = async () => {
    refetch()
    renewReadings()
    visitWithCart()
  }
  const content: HomeContent = { cms: cms ?? null, cmsLoading: loading && !cms, recommendations }
  return [content, refreshHomeContent, reloadRecommendations] as const
}
