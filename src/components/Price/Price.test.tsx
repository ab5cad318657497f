/*
 * Renders prices with and without a discount and checks which amounts appear, in which order and
 * in which style. The rows include an equal former price, which is left out, and a missing present
 * price, which leaves nothing.
 */
import { render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { getCurrencyValue } from '@/utils/money'
import { Price, type PriceProps } from './Price'

const money = (amount: number) => getCurrencyValue(amount)

test.each<{ props: PriceProps; text: string }>([
  { props: { price: money(20), originalPrice: money(30) }, text: '$20.00 $30.00' },
  { props: { price: money(20), originalPrice: money(30), originalPriceFirst: true }, text: '$30.00 $20.00' },
  { props: { price: money(20), originalPrice: money(20) }, text: '$20.00' },
  { props: { originalPrice: money(30) }, text: '' },
])('shows "$text"', async ({ props, text }) => {
  await render(
    <View testID="price">
      <Price {...props} priceStyle={{ fontSize: 16 }} salePriceStyle={{ color: 'red' }} />
    </View>,
  )
  expect(screen.getByTestId('price')).toHaveTextContent(text)
  // Only the rows with two amounts contain a space, so it marks the reduced ones.
  const isReduced = text.includes(' ')
  expect(screen.queryAllByLabelText('$20.00, was $30.00')).toHaveLength(isReduced ? 1 : 0)
  if (text)
    expect(screen.getByText('$20.00')).toHaveStyle({ fontSize: 16, ...(isReduced && { color: 'red' }) })
})
