import { translate } from '@/i18n'

export type DealCategory = { title: string; categoryId: string }

/** The listing's name for all products that have a promotion. */
export const kAllDealsId = 'curated-deals'

export const kDealCategories: DealCategory[] = [
  { title: translate('deals.categories.women'), categoryId: 'women' },
  { title: translate('deals.categories.men'), categoryId: 'men' },
  { title: translate('deals.categories.kids'), categoryId: 'kids' },
  { title: translate('deals.categories.home'), categoryId: 'home' },
  { title: translate('deals.categories.beauty'), categoryId: 'accessories-health-beauty' },
]
