type Entries<T> = readonly (T | null | undefined)[]

/** From both lists in turn; one that has nothing next gives its turn to the other. */
export function mergeProductArraysFilo<T>(limit: number, first: Entries<T>, second: Entries<T>): T[] {
  const [left, right] = [[...first], [...second]]
  const merged: T[] = []
  while (merged.length < limit) {
    const [own, other] = merged.length % 2 === 0 ? [left, right] : [right, left]
    const next = (own[0] ? own : other).shift()
    if (!next) break
    merged.push(next)
  }
  return merged
}

/** One entry of each position: at even ones the first list's, at odd ones the second's, else the other's. */
export function mergeProductArraysWide<T>(limit: number, first: Entries<T>, second: Entries<T>): T[] {
  const picks = Array.from({ length: Math.max(first.length, second.length) }, (_, position) =>
    position % 2 === 0 ? first[position] || second[position] : second[position] || first[position],
  )
  return picks.flatMap((pick) => (pick ? [pick] : [])).slice(0, limit)
}
