/*
 * Renders a whole tile inside the app's frame and checks which buttons it offers and which of them
 * a press reaches.
 */
import { AppFrame } from '@test/render'
import { render, screen, userEvent } from '@testing-library/react-native'
import type { ProductRecord } from '@/types'
import { makeCurrencyFromAmount } from '@/utils/money'
import { PIPItem } from './PIPItem'

const picture = (name: string) => ({ uri: `https://shop.test/${name}.png`, alt: name })
const coat = {
  id: '102',
  title: 'Wool Coat',
  images: [picture('front'), picture('back')],
  price: makeCurrencyFromAmount(66.67),
} as ProductRecord

// The second case has no pictures, so the tile takes its placeholder branch instead of the pager.
test.each([
  { product: coat, pictures: 'two pictures' },
  { product: { ...coat, images: [] }, pictures: 'none' },
])('a tile with $pictures is one button, and beside it those for other things', async ({ product }) => {
  const onPress = jest.fn()
  await render(
    <AppFrame>
      <PIPItem product={product} allowImageScroll onPress={onPress} />
    </AppFrame>,
  )
  const names = screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)
  // Comparing the full list also proves that no further button exists; no handler for similar
  // products is passed, so none is expected.
  expect(names).toEqual(['Open Product - Wool Coat', 'Add to Favorite Products - Wool Coat'])
  // A screen reader would turn the pictures before it went on.
  expect(screen.queryByLabelText('front')).toBeNull()

  await userEvent.press(screen.getByLabelText('Add to Favorite Products - Wool Coat'))
  expect(onPress).not.toHaveBeenCalled()
  // The price lies inside the tile's button, so pressing its text must open the product.
  await userEvent.press(screen.getByText('$66.67'))
  expect(onPress).toHaveBeenCalledWith(product)
})
