/*
 * Draws the row of recently viewed products with different props and checks the heading, the tiles
 * and what a press hands over. Tiles are found by their button role and accessibility label, so
 * those are part of what is tested.
 */
import { AppFrame } from '@test/render'
import { render, screen, userEvent } from '@testing-library/react-native'
import { RecentlyViewed, type RecentlyViewedProps } from '.'

const products = ['A', 'B', 'C'].map((id) => ({ id, title: id, images: [] }))
const campaign = { title: 'For you', products }

const show = (props: RecentlyViewedProps) =>
  render(
    <AppFrame>
      <RecentlyViewed {...props} />
    </AppFrame>,
  )

// By default the first product is dropped, so `A` is missing unless `showFullList` is set, and a
// list of one product draws nothing. While loading, the heading appears only if there are products
// to go with it, and no tile does.
test.each<{ props: RecentlyViewedProps; title?: string; tiles: string[] }>([
  { props: { campaign }, title: 'For you', tiles: ['B', 'C'] },
  { props: { campaign, showFullList: true, excludedProducts: ['B'] }, title: 'For you', tiles: ['A', 'C'] },
  {
    props: { campaign, title: 'recentlyViewed.stillInterested' },
    title: 'Still interested in these?',
    tiles: ['B', 'C'],
  },
  { props: { campaign: { products } }, title: 'Recently Viewed', tiles: ['B', 'C'] },
  { props: { campaign, loading: true }, title: 'For you', tiles: [] },
  { props: { loading: true }, tiles: [] },
  { props: { campaign: { products: products.slice(0, 1) } }, tiles: [] },
  { props: { campaign, excludedProducts: ['B', 'C'] }, tiles: [] },
])('shows $tiles under "$title"', async ({ props, title, tiles }) => {
  await show(props)
  // Without a header the query gives null and the chain ends in undefined, which equals a left-out
  // `title`.
  expect(screen.queryByRole('header')?.props.children).toBe(title)
  expect(screen.queryAllByRole('button').map((tile) => tile.props.accessibilityLabel)).toEqual(
    tiles.map((name) => `Open Recently Viewed Product - ${name}`),
  )
})

test('a press tells the product and the list that it is from', async () => {
  const onPress = jest.fn()
  await show({ campaign, onPress })
  await userEvent.press(screen.getByLabelText('Open Recently Viewed Product - C'))
  expect(onPress).toHaveBeenCalledWith(products[2], campaign)
})
