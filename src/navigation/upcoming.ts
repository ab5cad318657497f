import { isEqual } from '@/utils/isEqual'
import type { RouteParams } from './types'

export type Target = { name: string; params?: RouteParams }

/** Pages that were asked for and are not in the navigation's state yet. */
const upcoming: Target[] = []

export const getUpcoming = () => upcoming.at(-1)

/** Opens a page once the shopper has seen that the press was taken: making a page takes longer than a picture. */
export function openSoon(target: Target, open: () => void) {
  upcoming.push(target)
  // Its callbacks run before the picture is drawn, a task of their own after it.
  requestAnimationFrame(() =>
    setTimeout(() => {
      upcoming.shift()
      open()
    }),
  )
}

const dataOf = (params: RouteParams = {}) =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => typeof value !== 'function'))

/** Functions are made anew at each press, and tell no pages apart. */
export const isSameTarget = (one?: Target, other?: Target) =>
  one?.name === other?.name && isEqual(dataOf(one?.params), dataOf(other?.params))
