import { Config } from '@/config'
import { determineLinkText } from './determineLinkText'
import { sizeChartOf } from './sizeChartOf'

test.each([
  ["Women's Clothing Size", undefined, undefined, 'women'],
  ['Boys Size', undefined, undefined, 'sml'],
  ['Suit Size', undefined, undefined, 'suits'],
  ['Shoe Size', 'women/women-shoes', 'Bolt', 'women-shoes'],
  ['Shoe Size', 'men/men-shoes', 'Bolt', 'men-shoes'],
  ['Shoe Size', 'kids/kids-shoes', 'BIRKENSTOCK', 'kids-birkenstock'],
  ['Shoe Size', 'kids/kids-shoes', 'Bolt', undefined],
  ['Shoe Size', undefined, undefined, undefined],
  ['Size', 'women/women-tops', 'Bolt', undefined],
])('%s in %s by %s has the chart %s', (name, primaryCategoryId, brand, chart) => {
  const page = sizeChartOf({ primaryCategoryId, brandInfo: { brand } }, { name })
  expect(page).toBe(chart && `${Config.kvoDomain}/pages/size-chart-${chart}`)
})

test.each([
  [{ type: 'size', size: 'M' }, [undefined, 'Your best size:']],
  [{ type: 'size_not_available' }, ['Fit Predictor', 'Size not available']],
  [{ type: 'sud', sud: 'true_to_size' }, ['Item runs', 'True to size']],
  [{ type: 'sud', sud: 'runs_large' }, ['Runs large', 'Consider sizing down']],
  [{ type: 'sud_with_size', sud: 'runs_small' }, ['Runs small', 'Consider sizing up']],
  [{ type: 'sud', sud: 'unheard_of' }, ['Fit Predictor', 'Calculate your size']],
  [undefined, ['Fit Predictor', 'Calculate your size']],
])('the prediction %j reads %j', (prediction, texts) => {
  expect(determineLinkText(prediction as Parameters<typeof determineLinkText>[0])).toEqual(texts)
})
