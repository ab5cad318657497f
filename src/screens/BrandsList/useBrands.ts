import { partnerDataSource } from '@/services/partner'
import type { BrandSummary } from '@/types'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'
import { useAPIResultState } from '@/utils/results'

/** Every brand of the catalog, or every designer. */
export function useBrands(isLuxe: boolean) {
  const [brands, run] = useAPIResultState<BrandSummary[]>({ loading: true })
  const reload = () =>
    run(isLuxe ? partnerDataSource.fetchDesigners() : partnerDataSource.fetchBrands()).catch(reportError)
  useComponentDidMount(reload)
  return { brands, reload }
}
