import { NavigationContext, useScrollToTop } from '@react-navigation/native'
import { use } from 'react'
import type { ScrollRef } from './scrollContext'

/** Pressing the button of the tab that is already open scrolls its screen to the top. */
export const ScrollToTop = ({ target }: { target: ScrollRef }) =>
  // The error screen stands outside the navigation.
  use(NavigationContext) ? <Registration target={target} /> : null

function Registration({ target }: { target: ScrollRef }) {
  useScrollToTop(target)
  return null
}
