export type DealCategory = { title: string; categoryId: string }

/** The listing's name for all products that have a promotion. */
export const kAllDealsId = 'curated-deals'

export const kDealCategories: DealCategory[] = [
  { title: 'Women’s Deals', categoryId: 'women' },
  { title: 'Men’s Deals', categoryId: 'men' },
  { title: 'Kids’ Deals', categoryId: 'kids' },
  { title: 'Home Deals', categoryId: 'home' },
  { title: 'Beauty Deals', categoryId: 'accessories-health-beauty' },
]
