import type { ViewStyle } from 'react-native'

/**
 * The bar that stays in sight below a page. Who listens to the page or uses keys must come to it right after what it
 * is about, not after all that follows there.
 */
export type PageFoot = {
  /** Whether the bar stands among what scrolls, at its place in the reading, and not below that */
  useIsInPage: () => boolean
  /** For the bar there */
  style: ViewStyle
}
