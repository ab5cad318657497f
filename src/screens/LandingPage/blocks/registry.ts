import type { ComponentType } from 'react'
import { LandingBannerCTA } from './LandingBannerCTA'
import { LandingCarousel } from './LandingCarousel'
import { LandingGrid } from './LandingGrid'
import { LandingNostoCarousel } from './LandingNostoCarousel'
import { LandingPromoCarousel } from './LandingPromoCarousel'
import { LandingSpotlight } from './LandingSpotlight'
import { LandingSweepstakes } from './LandingSweepstakes'
import type { BlockKind, BlockProps } from './types'

export const kLandingBlockComponents: { [Kind in BlockKind]: ComponentType<BlockProps<Kind>> } = {
  LandingBanner: LandingBannerCTA,
  LandingCarousel,
  LandingGrid,
  LandingNostoSlot: LandingNostoCarousel,
  LandingPromoCarousel,
  LandingSpotlight,
  LandingSweepstake: LandingSweepstakes,
}
