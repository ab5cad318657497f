const isPlaced = (element: Element) => (element as HTMLElement).style.position === 'absolute'

/**
 * FlashList uses its rows again wherever they are needed, so their order in the page, which the Tab key follows, is
 * not the one on the screen. Its rows are known by how it places them: each by a style of its own.
 */
export function sortRecycledRows() {
  const placed = document.querySelectorAll('[style*="opacity"] > [style*="position: absolute"]:first-child')
  for (const { parentElement: list } of placed) {
    const rows = [...(list?.children ?? [])] as HTMLElement[]
    if (!list || !rows.every(isPlaced)) continue
    const sorted = [...rows].sort((a, b) => a.offsetTop - b.offsetTop || a.offsetLeft - b.offsetLeft)
    if (sorted.every((row, index) => row === rows[index])) continue
    // The others move around the row with the focus: moved itself, it would lose it.
    const fixed = sorted.findIndex((row) => row.contains(document.activeElement))
    list.prepend(...sorted.slice(0, Math.max(fixed, 0)))
    list.append(...sorted.slice(fixed + 1))
  }
}
