import type { ReactElement } from 'react'
import { uniqueId } from '@/utils/async'

export type GridCell<T> = { item: T; index: number }
/** The cells of a row; one that was inserted has the width of the grid. */
export type GridRow<T> = { cells: GridCell<T>[]; isInserted?: true }

/** Splits a list into groups of `size`; the last one may be shorter. */
export function* chunkGrid<T>(items: readonly T[], size: number): Generator<T[]> {
  for (let start = 0; start < items.length; start += size) yield items.slice(start, start + size)
}

/** The rows of a grid. An element to insert stands at its index among all rows, or at the end when there are fewer. */
export function gridRows<T>(
  items: readonly T[],
  columns: number,
  inserted: Record<number, ReactElement> = {},
): GridRow<T>[] {
  const cells = items.map((item, index) => ({ item, index }))
  const rows: GridRow<T>[] = Array.from(chunkGrid(cells, columns), (group) => ({ cells: group }))
  if (!rows.length) return rows
  for (const [index, element] of Object.entries(inserted)) {
    rows.splice(Number(index), 0, { cells: [{ item: element as T, index: Number(index) }], isInserted: true })
  }
  return rows
}

const keys = new WeakMap<object, string>()

/**
 * Tells a row by its first record, not by its id: the same product may stand in a list twice, and in a list that was
 * loaded anew it must not pull the view to its new place. FlashList also asks for places that a shorter list lost.
 */
export function rowKey(row: GridRow<unknown> | undefined, index: number): string {
  const item = row?.cells[0]?.item as object | undefined
  if (!item) return `gone${index}`
  const key = keys.get(item) ?? uniqueId('row')
  keys.set(item, key)
  return key
}
