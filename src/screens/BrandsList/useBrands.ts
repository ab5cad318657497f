import { partnerDataSource } from '@/services/partner'
import type { BrandSummary } from '@/types'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'
import { useReading } from '@/utils/results'

/** Every brand of the catalog, or every designer. */
export function useBrands(isLuxe: boolean) {
  const [brands, read] = useReading<BrandSummary[]>({ loading: true })
  const reload = () =>
    read(() => (isLuxe ? partnerDataSource.fetchDesigners() : partnerDataSource.fetchBrands())).catch(
      reportError,
    )
  useComponentDidMount(reload)
  return { brands, reload }
}
