import { useEffect } from 'react'
import { addRecentlyViewed } from '@/store/recentlyViewed/recentlyViewedSlice'
import { useAppDispatch } from '@/store/store'
import type { ProductRecord } from '@/types'
import { reportError } from '@/utils/errors'

export function useAddRecentlyViewed(product: ProductRecord) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    addRecentlyViewed(dispatch, product).catch(reportError)
  }, [dispatch, product])
}
