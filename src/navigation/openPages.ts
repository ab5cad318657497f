import type { InitialState } from '@react-navigation/native'
import { useEffect } from 'react'
import { uniqueId } from '@/utils/async'
import { createShared } from '@/utils/shared'
import { getStateFromPath } from './links'
import { BottomTabsName } from './names'
import { getActiveTab } from './navigationRef'

type Pages = {
  /** Names the navigator that holds them. Another name makes a new one. */
  key: string
  /** What that navigator begins with; at a start a link decides it. */
  initialState?: InitialState
}

const kAtStart: Pages = { key: 'start' }
const pages = createShared(kAtStart)

/** Tells the pages that are open now from those of somebody who has left. */
export const getOpenPages = pages.get

/**
 * Drops all that the shopper has opened: every page, modal and sheet, with the ways back to them. The tab in view begins
 * anew, the others with their next visit. Whoever waits for the answer of a modal hears that it was left. What a `link`
 * has opened was opened for nobody, and stays.
 */
export function forgetPages(link?: string) {
  const tab = getActiveTab()
  if (!tab) return
  // Not a reset of the old navigator: the browser's "back" would bring its pages again, and late answers could move them.
  const initialState = link
    ? getStateFromPath(link)
    : { routes: [{ name: BottomTabsName, state: { routes: [{ name: tab }] } }] }
  pages.set({ key: uniqueId('pages'), initialState })
}

export function useOpenPages() {
  // The script may outlive the app's window, and the next one opens by a link of its own.
  useEffect(() => () => pages.set(kAtStart), [])
  return pages.useValue()
}
