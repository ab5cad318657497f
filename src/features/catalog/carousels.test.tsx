import { NavigationContainer } from '@react-navigation/native'
import { render, screen, userEvent } from '@testing-library/react-native'
import type { BrandCardItem } from '@/types'
import { FeaturedBrandCarousel } from './FeaturedBrandCarousel'
import { FeaturedDesignerCarousel } from './FeaturedDesignerCarousel'

const kMinute = 60_000
const cards: BrandCardItem[] = [
  { id: '1', title: 'Acme', justInUntil: new Date(Date.now() + 60 * kMinute) },
  { id: '2', title: 'Bolt', accessibilityLabel: 'Shop Bolt', justInUntil: new Date(Date.now() - kMinute) },
  { id: '3', title: 'Corda' },
]

test.each([
  { name: 'brands', Carousel: FeaturedBrandCarousel },
  { name: 'designers', Carousel: FeaturedDesignerCarousel },
])('the cards of $name have names, mark what is new and hand over a press', async ({ Carousel }) => {
  const onNavigate = jest.fn()
  await render(<Carousel {...{ brands: cards, brandCards: cards }} onNavigate={onNavigate} />, {
    wrapper: NavigationContainer,
  })
  expect(screen.getByLabelText('Open Brand - Acme')).toHaveTextContent('Just In')
  expect(screen.getByLabelText('Shop Bolt')).not.toHaveTextContent('Just In')
  await userEvent.press(screen.getByLabelText('Open Brand - Corda'))
  expect(onNavigate.mock.calls).toEqual([[cards[2]]])
})
