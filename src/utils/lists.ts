/** The key of a list item: its own, or else its place in the list. */
export const dataKeyExtractor = (item: unknown, index: number) => {
  const { key, id } = (item ?? {}) as { key?: unknown; id?: unknown }
  return String(key ?? id ?? index)
}

/** Groups a list in pairs. */
export const stackData = <T>(list: readonly T[]): T[][] =>
  list.flatMap((_, index) => (index % 2 === 0 ? [list.slice(index, index + 2)] : []))

/** Keeps the first item for each key. */
export const uniqBy = <T>(list: readonly T[], key: keyof T | ((item: T) => unknown)): T[] => {
  const seen = new Set<unknown>()
  return list.filter((item) => {
    const value = typeof key === 'function' ? key(item) : item[key]
    return seen.has(value) ? false : seen.add(value)
  })
}

export const nonNullGuard = <T>(value: T): value is NonNullable<T> => value != null

export const arrayLengthGuard = <T>(value?: readonly T[] | null): value is readonly T[] =>
  Array.isArray(value) && value.length > 0
