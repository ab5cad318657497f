import type { StyleProp, ViewStyle } from 'react-native'
import type { LandingBlock } from '@/types'

export type BlockKind = LandingBlock['componentId']

/** What the CMS holds for a kind of block, and the page's spacing. */
export type BlockProps<Kind extends BlockKind> = Extract<LandingBlock, { componentId: Kind }>['props'] & {
  style?: StyleProp<ViewStyle>
}
