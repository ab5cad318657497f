type Settings = {
  itemsCount: number
  /** Of the carousel, 0 until it was measured. */
  width: number
  itemsPerPage: number | 'auto'
  /** Of one item, when the items per page follow from the width. */
  itemWidth: number
  peekSize: number
  centerMode?: boolean
}

const positive = (itemsPerPage: number) => (itemsPerPage > 0 ? itemsPerPage : 1)

export function measureCarousel(settings: Settings) {
  const { itemsCount, width, itemsPerPage, peekSize, centerMode } = settings
  const isAuto = itemsPerPage === 'auto'
  const perPage = isAuto ? Math.max(1, Math.floor(width / settings.itemWidth)) : positive(itemsPerPage)
  const itemWidth = isAuto ? settings.itemWidth : (width - peekSize * (centerMode ? 2 : 1)) / perPage
  // Also a page that shows less than one item moves on by a whole one.
  const itemsPerStep = Math.max(1, Math.floor(perPage))
  return {
    itemWidth,
    itemsPerStep,
    itemsInView: Math.ceil(width / itemWidth),
    pageWidth: itemWidth * itemsPerStep,
    pageCount: Math.ceil(itemsCount / itemsPerStep),
    peek: isAuto ? width % settings.itemWidth : peekSize,
  }
}

type Scrolled = ReturnType<typeof measureCarousel> & { offset: number; contentWidth: number }

/** The page that a scroll offset shows. The last one may be too short to reach its own start. */
export function pageAt({ offset, contentWidth, pageWidth, peek, pageCount }: Scrolled) {
  const atEnd = Math.round(offset + pageWidth + peek) >= Math.round(contentWidth)
  const page = atEnd ? pageCount - 1 : Math.round(Math.round(offset) / pageWidth)
  return Math.max(0, Math.min(page, pageCount - 1))
}
