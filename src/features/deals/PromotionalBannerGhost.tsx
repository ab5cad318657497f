import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { spacing } from '@/theme/layout'
import { $promotionalBanner, kPromotionalBannerHeight } from './styles'

export const PromotionalBannerGhost = () => (
  <View style={$promotionalBanner.ghost}>
    <Ghost
      height={kPromotionalBannerHeight}
      gap={spacing.tiny}
      containerStyle={$promotionalBanner.ghostBlocks}
    >
      <GhostChild height={26} width="40%" />
      <GhostChild height={38} />
    </Ghost>
  </View>
)
