import type { RefinementQuery } from '@/types'
import {
  convertFilterStringToRefinements,
  convertRefinementsToFilterString,
  keepHeldFilters,
} from './filterString'
import { getBrandTypeRefinement } from './refinements'

test.each<[RefinementQuery | undefined, string | undefined]>([
  [undefined, undefined],
  [{ Brand: { values: { Brand: [] } } }, undefined],
  [{ Price: { from: 25 } }, 'Price|25-1000000'],
  [{ Price: { to: 100 } }, 'Price|0-100'],
  [{ OneDayPageViewVelocity: { from: 0.00004, to: 1 } }, 'OneDayPageViewVelocity|0.00004-1'],
  [{ OneDayPageViewVelocity: { from: 0.0000004 } }, 'OneDayPageViewVelocity|0.0000004-1000000'],
  [{ Brand: { values: { Brand: ["Levi's", 'Bolt'] } } }, "Brand|Levi''s~Bolt"],
  [
    { 'Category/Handle': { values: { categoryId: ['women'], 'Category/Handle': ['women-tops'] } } },
    'Category/Handle|women,Category/Handle|women-tops',
  ],
  [{ BrandType: getBrandTypeRefinement() }, 'BrandType|0~1'],
])('%j is sent as %s', (refinements, filter) => {
  expect(convertRefinementsToFilterString(refinements)).toBe(filter)
})

test.each<[string | undefined, RefinementQuery]>([
  [undefined, {}],
  ['', {}],
  [
    'Price|10-50,Brand|Acme~Bolt,Size|M',
    { Price: { from: 10, to: 50 }, Brand: { values: { Brand: ['Acme', 'Bolt'] } } },
  ],
  ['Price|10', { Price: { from: 10, to: undefined } }],
  ['Price|-100', { Price: { from: 0, to: 100 } }],
  ['Price|10-', { Price: { from: 10, to: undefined } }],
  ['Price|cheap-dear,Price', {}],
  ['Brand|a,Brand|b', { Brand: { values: { Brand: ['b'] } } }],
  [
    'Brand|,color|~red,Discount|half,OneDayPageViewVelocity|x,CreateDate|soon',
    { color: { values: { color: ['red'] } } },
  ],
  ['Discount|0.5', { Discount: { values: { Discount: ['0.5-1000000'] } } }],
  ["Brand|Levi''s,nonsense", { Brand: { values: { Brand: ["Levi''s"] } } }],
])('the filter %s of a link gives %j', (filter, refinements) => {
  expect(convertFilterStringToRefinements(filter)).toEqual(refinements)
})

const link = "Brand|Levi's~Bolt,Price|10-50,Discount|0.5,Category/Handle|women,BrandType|1"
test.each<[string, RefinementQuery, string | undefined]>([
  ['all of it', convertFilterStringToRefinements(link), link.replace('0.5', '0.5-1000000')],
  ['one brand of two', { Brand: { values: { Brand: ['Bolt', 'Acme'] } } }, 'Brand|Bolt'],
  ['another price', { Price: { from: 10, to: 60 } }, undefined],
  ['luxury beside all other brands', { BrandType: { values: { BrandType: ['1', '0'] } } }, undefined],
  ['a list left empty', { Brand: { values: { Brand: [] } } }, undefined],
  ['the category of the listing', { 'Category/Handle': { values: { categoryId: ['women'] } } }, undefined],
])('of the filters of a link holds %s', (_, refinements, kept) => {
  expect(keepHeldFilters(link, refinements)).toBe(kept)
})

test('what a listing chooses by itself holds for a link only where both say the same', () => {
  const own = convertFilterStringToRefinements('Brand|Acme~Bolt')
  expect(keepHeldFilters('Brand|Acme', own, own)).toBeUndefined()
  expect(keepHeldFilters('Brand|Acme~Bolt', own, own)).toBe('Brand|Acme~Bolt')
})
