import type { PageFoot } from './types'

/** A browser reads a page in the order of its elements, wherever they are drawn. */
export const pageFoot: PageFoot = {
  useIsInPage: () => true,
  // Drawn at the end of the page, and always in sight
  style: { order: 1, position: 'sticky', bottom: 0, marginTop: 'auto', zIndex: 1 } as object,
}
