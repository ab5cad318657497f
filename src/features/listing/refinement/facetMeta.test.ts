import { convertFilterStringToRefinements, getPrimaryCategoryRefinementQuery } from '@/services/partner/query'
import type { CommerceData, Refinement, RefinementQuery } from '@/types'
import { type BarInputs, getRefinementBarFacets } from './facetMeta'

const facet = (id: string, title: string, ...values: string[]): Refinement => ({
  id,
  title,
  values: values.map((value) => ({ title: value, value, count: 1 })),
})
const offered = [
  facet('Category/Handle', 'Category', 'women-dresses', 'women-tops'),
  facet('Brand', 'Brand', 'Acme', 'Bolt'),
  { id: 'Price', title: 'Price', from: 0, to: 500 },
  facet('Size', 'Size', 'S', 'M'),
  facet('ShoeSize', 'Shoe Size', '8', '9'),
  facet('ProductCondition', 'Condition', 'Preowned - Good', 'Preowned - Fair'),
  facet('color', 'Color', 'red', 'blue'),
  facet('BrandType', 'Brand Type', '0', '1'),
]

type Options = Partial<BarInputs> & { refinements?: Refinement[]; selected?: RefinementQuery }

/** The chips by their labels; a chosen one begins with a star. */
function labels({ refinements = offered, selected = {}, ...inputs }: Options) {
  const commerceData: CommerceData = {
    products: [],
    navMenu: {},
    refinements: Object.fromEntries(refinements.map((refinement) => [refinement.id, refinement])),
    // The bar has an order of its own.
    refinementOrder: refinements.map(({ id }) => id).reverse(),
    selectedRefinements: selected,
  }
  const navTitleMap = { 'women-dresses': 'Dresses' }
  const facets = getRefinementBarFacets({ commerceData, navTitleMap, ...inputs })
  return facets.map(({ label, isSelected }) => (isSelected ? `*${label}` : label)).join(', ')
}

const own = { 'Category/Handle': getPrimaryCategoryRefinementQuery('women') }
const withDresses = {
  'Category/Handle': { values: { categoryId: ['women'], 'Category/Handle': ['women-dresses'] } },
}
const price = (from: number, to?: number) => ({ Price: { from, to } })

test.each<[string, Options, string]>([
  ['nothing chosen', {}, 'Category, Brand, Price, Size, Condition, Color'],
  [
    'a whole department has no sizes',
    { selected: own, primaryCategory: 'Women' },
    'Category, Brand, Price, Condition, Color',
  ],
  [
    'a category in a department',
    { selected: withDresses, primaryCategory: 'women' },
    '*Dresses, Brand, Price, Size, Condition, Color',
  ],
  [
    'choices of all kinds',
    { selected: convertFilterStringToRefinements('Brand|Acme~Bolt~Corda,Price|50-200,color|red') },
    'Category, *Acme + 2, *$50 - $200, Size, Condition, *red',
  ],
  [
    'lists that are there but empty',
    { selected: { Brand: { values: { Brand: [] } } } },
    'Category, Brand, Price, Size, Condition, Color',
  ],
  [
    'a custom color comes last',
    { customColorFilter: '#ff0000' },
    'Category, Brand, Price, Size, Condition, *Custom',
  ],
  ['a search by color', { isColorSearch: true }, 'Category, Brand, Price, Size, Condition'],
])('%s', (_, options, expected) => {
  expect(labels(options)).toBe(expected)
})

const only = (...ids: string[]) => offered.filter(({ id }) => ids.includes(id))
const both = { Size: { values: { Size: ['M'] } }, ShoeSize: { values: { ShoeSize: ['8', '9'] } } }
const oneBrand = facet('Brand', 'Brand', 'Acme')
const luxe = convertFilterStringToRefinements('BrandType|1')
const kLinkFilters = [
  ['TopSeller|true', '*Best Seller'],
  ['TopSeller|false', '*Exclude Best Seller'],
  ['TopSeller|True', '*Best Seller'],
  ['TopSeller|true~false', ''],
  ['ActivePromo|1', '*All Deals'],
  ['ActivePromo|0', '*Exclude All Deals'],
  ['SiteDisplay|1', '*Exclusive'],
  [`CreateDate|${new Date().toISOString()}`, '*Just In'],
  ['CreateDate|2020-01-01', '*Since Jan 01, 2020'],
  ['Discount|0.5', '*50%+ Off'],
  ['Discount|0-0.2', '*0% - 20% Off'],
  ['Discount|0-1', ''],
  ['OneDayPageViewVelocity|0.00004-1', '*Trending'],
  ['OneDayPageViewVelocity|0-0.00004', '*Exclude Trending'],
] as const

test.each<[string, Options, string]>([
  ['up to the top of the scale', { refinements: only('Price'), selected: price(50, 1e11) }, '*$50 - $500+'],
  ['from beyond the scale', { refinements: only('Price'), selected: price(600, 1e11) }, '*$600+'],
  ['without an upper end', { refinements: only('Price'), selected: price(-5) }, '*$0 - $500+'],
  ['sizes of two kinds', { refinements: only('Size', 'ShoeSize'), selected: both }, '*M + 2'],
  ['one brand on the tab of brands', { refinements: [oneBrand], isBrandsTab: true }, ''],
  ['several brands on the tab of brands', { refinements: only('Brand'), isBrandsTab: true }, 'Brand'],
  ['one brand elsewhere', { refinements: [oneBrand] }, 'Brand'],
  ['brand types where they are a facet', { refinements: only('BrandType'), shouldRenderLuxe: true }, 'Luxe'],
  [
    'both brand types',
    {
      refinements: only('BrandType'),
      shouldRenderLuxe: true,
      selected: { BrandType: { values: { luxe: ['0', '1', '7'] } } },
    },
    '*Exclude Luxe + 1',
  ],
  ['a size in a whole department', { refinements: [], selected: both, primaryCategory: 'women' }, '*M + 2'],
  [
    'what is asked for stays in sight where nothing is found',
    {
      refinements: [],
      selected: convertFilterStringToRefinements('Brand|Acme,Price|431-498,ProductCondition|Preowned - Good'),
    },
    '*Acme, *$431 - $498, *Preowned - Good',
  ],
  [
    'a price without an upper end where nothing is found',
    { refinements: [], selected: price(300, 1e11) },
    '*$300+',
  ],
  [
    'a chosen brand on the tab of brands',
    { refinements: [oneBrand], selected: convertFilterStringToRefinements('Brand|Acme'), isBrandsTab: true },
    '*Acme',
  ],
  [
    'the brand that a listing on the tab of brands is about',
    {
      refinements: [oneBrand],
      selected: convertFilterStringToRefinements('Brand|Acme'),
      ownQuery: { refinements: convertFilterStringToRefinements('Brand|Acme') },
      isBrandsTab: true,
    },
    '',
  ],
  [
    'what a link asks for beside what the listing is about',
    {
      refinements: [],
      selected: convertFilterStringToRefinements('ActivePromo|1,TopSeller|true,Fzy_Style|boho'),
      ownQuery: { refinements: convertFilterStringToRefinements('ActivePromo|1') },
    },
    '*Best Seller, *boho',
  ],
  ...kLinkFilters.map(([filter, label]): [string, Options, string] => [
    `the filter ${filter} of a link`,
    { refinements: [], selected: convertFilterStringToRefinements(filter) },
    label,
  ]),
  ['luxury alone without its switch', { refinements: [], selected: luxe }, '*Show Only Luxe'],
  ['luxury alone beside its switch', { refinements: [], selected: luxe, hasLuxeSwitch: true }, ''],
  [
    'no luxury beside the switch',
    {
      refinements: [],
      selected: convertFilterStringToRefinements('BrandType|0'),
      hasLuxeSwitch: true,
    },
    '*Exclude Luxe',
  ],
  ['a facet that the bar does not know', { refinements: [facet('Vendor', 'Seller', 'a', 'b')] }, ''],
])('%s', (_, options, expected) => {
  expect(labels(options)).toBe(expected)
})
