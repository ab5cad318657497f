import { formatDate, type TxKey, type TxOptions, translate } from '.'

const texts: [TxKey, TxOptions | undefined, string][] = [
  ['errorScreen.reset', undefined, 'Reload KVO'],
  ['common.quantityAbbrv', { quantity: 2 }, 'Qty: 2'],
  ['rewardsStatus.pointCount', { count: 0 }, '0 points'],
  ['rewardsStatus.pointCount', { count: 1 }, '1 point'],
  ['rewardsStatus.pointCount', { count: 2500 }, '2500 points'],
  ['pdp.itemLimit', { count: 0 }, 'You can only have up to 0 items'],
  ['orderCarousel.itemOverflow', { count: 0 }, ''],
  ['orderCarousel.itemOverflow', { count: 3 }, '+3 Items'],
  ['rewardsStatus.distanceToNextTier.pt1', { count: 1 }, 'You’re 1 purchase point away from unlocking '],
  ['a11y.brand.openBrand', { brand: '$& <b>' }, 'Open Brand - $& <b>'],
  ['a11y.brand.openBrand', { brand: undefined }, 'Open Brand - '],
]
test.each(texts)('%s with %j', (key, options, text) => {
  expect(translate(key, options)).toBe(text)
})

test('texts that name the shop show its host alone', () => {
  expect(translate('influencer.customLinks.createLinkError')).toMatch(/shop\.localhost:\d+/)
  expect(translate('influencer.customLinks.createLinkError')).not.toContain('http')
})

const afternoon = new Date(2024, 2, 5, 15, 7)
test.each([
  ['2024-03-05', undefined, 'Mar 05, 2024'],
  ['2024-03-05', null, 'Mar 05, 2024'],
  [afternoon, 'MMMM d, yyyy h:mm a', 'March 5, 2024 3:07 PM'],
  [afternoon.toISOString(), 'M/dd', '3/05'],
  ['soon', undefined, ''],
  [new Date(Number.NaN), undefined, ''],
  [undefined, undefined, ''],
])('the date %s as %s', (date, pattern, text) => {
  expect(formatDate(date, pattern)).toBe(text)
})
