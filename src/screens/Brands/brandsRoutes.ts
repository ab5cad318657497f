import type { TabRoute } from '@/components'
import { translate } from '@/i18n'

export enum BrandsTabKeys {
  BRANDS = 'brands',
  DESIGNERS = 'designers',
}

/** In the order of their pages */
export const brandsRoutes: TabRoute[] = [
  { key: BrandsTabKeys.BRANDS, title: translate('brandsTab.brandsSubtabTitle') },
  { key: BrandsTabKeys.DESIGNERS, title: translate('brandsTab.designersSubtabTitle') },
]
