const kMostCells = 5
/** A cell with its margins */
export const kCellStep = 56

/** The pages around the selected one, at most five. */
export function getShownPages(selectedPage: number, totalPages: number) {
  const count = Math.min(Math.max(totalPages, 0), kMostCells)
  const first = Math.max(1, Math.min(selectedPage - 2, totalPages - kMostCells + 1))
  return Array.from({ length: count }, (_, index) => first + index)
}

/** How far the row of two or three cells moves to the left to have the selected one in the middle of the bar. */
export function getOffset(selectedPage: number, totalPages: number) {
  const isShort = totalPages === 2 || totalPages === 3
  if (!isShort || selectedPage < 1 || selectedPage > totalPages) return undefined
  return (selectedPage - (totalPages + 1) / 2) * kCellStep
}
