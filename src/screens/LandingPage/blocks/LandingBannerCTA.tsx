import { ArrowBannerCTA } from '@/components'
import { useAppNavigation } from '@/navigation'
import { $landingBlock } from './styles'
import type { BlockProps } from './types'

export function LandingBannerCTA({ title, link, style }: BlockProps<'LandingBanner'>) {
  const { push } = useAppNavigation()
  return <ArrowBannerCTA title={title} onPress={() => push(link)} style={[$landingBlock.inset, style]} />
}
