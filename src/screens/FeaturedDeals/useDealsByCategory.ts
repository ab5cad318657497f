import { useId } from 'react'
import { partnerDataSource } from '@/services/partner'
import type { ProductRecord } from '@/types'
import { useRecord } from '@/utils/results'
import type { DealCategory } from './dealCategories'

export type LoadedDealCategory = DealCategory & { products: ProductRecord[] }

/** With the card that leads to the rest, a carousel has ten full pages. */
const kDealsPerCategory = 19

/** The deals of each category. One whose request fails is left out; the load has failed only when all do. */
export function useDealsByCategory(rows: DealCategory[]) {
  // Each page has its own: one that is opened later shows what the shop says by then.
  const [{ value: categories, loading }, refresh] = useRecord(['deals by category', rows, useId()], () =>
    fetchCategories(rows),
  )
  return { categories, loading, refresh }
}

async function fetchCategories(rows: DealCategory[]) {
  const results = await Promise.allSettled(
    rows.map(async (row) => ({
      ...row,
      products: await partnerDataSource.fetchDeals(kDealsPerCategory, row.categoryId),
    })),
  )
  const loaded = results.flatMap((result) => (result.status === 'fulfilled' ? [result.value] : []))
  if (loaded.length === 0) throw new Error('No category of deals could be loaded')
  return loaded
}
