/*
 * Checks how CMS records become cards: where a press leads, how long a brand counts as new, which
 * records are dropped and how the rest are ordered. The cases spread a few changed fields over a
 * complete base record, so a row shows just what matters to it. The place of the spotlight is
 * checked through `azScreenBrands`, which takes the record of a whole screen.
 */
import {
  brandCard,
  cardList,
  categoryCard,
  collectionCard,
  getCardShape,
  getTextAlignment,
  promoCard,
} from './cards'
import { azScreenBrands } from './screens'

const image = { id: 'i', url: 'https://pictures.test/a.jpg', width: 300, height: 200 }
/**
 * The spaces around the id check that it is trimmed before it joins the path.
 */
const storefrontLink = { id: 's', storefrontId: ' store-acme ' }
const brand = {
  id: 'b',
  _firstPublishedAt: null,
  accessibilityLabel: null,
  appOverrideLink: '',
  brandImage: image,
  brandLogo: null,
  dateAdded: null,
  justInDuration: null,
  storefrontLink,
  title: 'Acme',
}
const promo = {
  id: 'p',
  accessibilityLabel: null,
  customLink: null,
  header: 'Sale',
  image,
  primaryText: null,
  storefrontLink: null,
  subtext: null,
}

// An override wins and keeps its spaces. A brand without a storefront id still gives a card, only
// one without a `url`.
test.each([
  { record: {}, url: '/brands/pindex/store-acme' },
  { record: { appOverrideLink: ' /brands ' }, url: ' /brands ' },
  { record: { storefrontLink: null }, url: undefined },
  { record: { storefrontLink: { id: 's', storefrontId: null } }, url: undefined },
])('a brand card with $record leads to $url', ({ record, url }) => {
  expect(brandCard({ ...brand, ...record })).toMatchObject({ url, title: 'Acme', brandImage: { width: 300 } })
})

// Months count from 0 in `Date`, so `new Date(2024, 2, 8)` is 8 March, seven days after
// `dateAdded`. The publication date needs a duration other than 0, while `dateAdded` without one
// ends on its own day.
test.each([
  { dateAdded: '2024-03-01', justInDuration: 7, until: new Date(2024, 2, 8) },
  { dateAdded: '2024-03-01', justInDuration: null, until: new Date(2024, 2, 1) },
  { _firstPublishedAt: '2024-03-09', justInDuration: 2, until: new Date(2024, 2, 11) },
  { _firstPublishedAt: '2024-03-09', justInDuration: 0, until: undefined },
  { dateAdded: 'soon', justInDuration: 7, until: undefined },
])('a brand is new until $until', ({ until, ...record }) => {
  expect(brandCard({ ...brand, ...record })?.justInUntil).toEqual(until)
})

// The link of spaces is truthy, so it wins over the storefront, then trims to nothing: no path, no
// card.
test.each([
  { record: { customLink: ' /landing/summer ' }, url: '/landing/summer' },
  { record: { storefrontLink }, url: '/brands/pindex/store-acme' },
  {
    record: { storefrontLink: { id: 's', storefrontId: '/brands/pindex/store-bolt' } },
    url: '/brands/pindex/store-bolt',
  },
  { record: { customLink: '  ', storefrontLink }, url: undefined },
  { record: { customLink: '/a', image: null }, url: undefined },
  { record: {}, url: undefined },
])('a promotion with $record leads to $url', ({ record, url }) => {
  expect(promoCard({ ...promo, ...record })?.url).toBe(url)
})

test('what cannot be shown is left out, and the rest keeps its order', () => {
  const cards = cardList(
    [
      { ...brand, id: '1' },
      { ...brand, id: '2', title: '' },
      { ...brand, id: '3', brandImage: null },
      { ...brand, id: '4' },
    ],
    brandCard,
  )
  expect(cards.map(({ id }) => id)).toEqual(['1', '4'])
})

// The brand without a title must not count. Of n valid cards, half of n rounded down plus one go
// before the spotlight: 2 of 3, 4 of 6. With none it stands alone.
test.each([
  { valid: 0, order: 'S' },
  { valid: 2, order: '1 2 S' },
  { valid: 3, order: '1 2 S 3' },
  { valid: 5, order: '1 2 3 S 4 5' },
  { valid: 6, order: '1 2 3 4 S 5 6' },
])('the spotlight stands behind the middle of $valid cards', ({ valid, order }) => {
  const spotlight = { id: 'S', accessibilityLabel: null, cidField: null, customLink: null, subtext: null }
  const cards = azScreenBrands({
    azScreen: {
      id: 'az',
      brandsCarousel: [
        { ...brand, id: '0', title: null },
        ...Array.from({ length: valid }, (_, index) => ({ ...brand, id: `${index + 1}` })),
      ],
      brandsSpotlight: { ...spotlight, image, logoImage: null, primaryText: 'Coats', storefrontLink: null },
    },
  })
  expect(cards.map(({ id }) => id).join(' ')).toBe(order)
})

test('categories and collections need a title and a place to lead to', () => {
  const category = { id: 'c', accessibilityLabel: null, image, title: 'Dresses', url: ' /dresses ' }
  expect(categoryCard(category)?.url).toBe(' /dresses ')
  expect(
    [{ title: '' }, { url: null }, { image: null }].map((no) => categoryCard({ ...category, ...no })),
  ).toEqual([undefined, undefined, undefined])
  // Unlike a category, a collection does without a picture, but not without the `collectionId`
  // from which its url is made.
  const { url: _, ...card } = { ...category, _firstPublishedAt: null, collectionId: 'curated-deals' }
  expect(collectionCard({ ...card, image: null })).toMatchObject({ url: '/collection/curated-deals' })
  expect(collectionCard({ ...card, collectionId: null })).toBeUndefined()
})

test('shapes and alignments are known by their exact words', () => {
  // 0 is the round shape and 1 the square one; `Round` with a capital letter falls back to square.
  expect(['round', 'Round', null].map(getCardShape)).toEqual([0, 1, 1])
  expect(['right', 'center', 'middle', null].map((text) => getTextAlignment(text).textAlign)).toEqual([
    'right',
    'center',
    'left',
    'left',
  ])
})
