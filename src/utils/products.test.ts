import { getProductStatusTagByPriority, isColorOption, isProductJustIn, isSizeOption } from './products'

test('a product has one badge at most', () => {
  const all = { isEditorsPick: true, isBestSeller: true, isTrendingToday: true, isJustIn: true }
  expect(getProductStatusTagByPriority(all)).toBe('common.editorsPick')
  expect(getProductStatusTagByPriority({ isTrendingToday: true, isJustIn: true })).toBe(
    'common.trendingToday',
  )
  expect(getProductStatusTagByPriority({})).toBeUndefined()
})

test.each([
  ['Color', true, false],
  ['colour', true, false],
  ["Women's Clothing Size", false, true],
  ['Colorway', false, false],
])('the option "%s"', (name, isColor, isSize) => {
  expect([isColorOption({ name }), isSizeOption({ name })]).toEqual([isColor, isSize])
})

test.each([
  [6.9, true],
  [7.1, false],
])('a product that is %d days old', (days, isJustIn) => {
  expect(isProductJustIn(new Date(Date.now() - days * 86_400_000).toISOString())).toBe(isJustIn)
})

test.each([undefined, 'soon'])('the date "%s" makes no product new', (date) => {
  expect(isProductJustIn(date)).toBe(false)
})
