import { BrandSpotlightBox } from '@/features/catalog'
import { useAppNavigation } from '@/navigation'
import { $landingBlock } from './styles'
import type { BlockProps } from './types'

export function LandingSpotlight({
  image,
  primaryText = '',
  style,
  ...card
}: BlockProps<'LandingSpotlight'>) {
  const { push } = useAppNavigation()
  return (
    <BrandSpotlightBox
      brandCard={{ ...card, id: 'spotlight', brandImage: image, title: primaryText }}
      onPress={() => push(card.url)}
      style={[$landingBlock.inset, style]}
    />
  )
}
