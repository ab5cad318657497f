import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { IconKey } from '@/theme'
import type { AppTabs, ModalName, ScreenName } from './names'

export type RouteParams = Record<string, any>

export type ScreenOptions = NativeStackNavigationOptions

export type ScreenRoute = {
  name: ScreenName
  /** Absent: every tab's stack holds the screen. */
  tab?: AppTabs
  initialRoute?: true
  /** The addresses that open it, the primary one first; a segment with ":" is a parameter. */
  path?: string | string[]
  /** The page of the shop's web site that shows the same. */
  webUrl?: string
  options?: ScreenOptions | ((props: { route: { params?: RouteParams } }) => ScreenOptions)
  /** Tells two screens of one name apart in a stack. */
  getId?: (props: { params?: RouteParams }) => string | undefined
  shouldHideBottomTabs?: true
  /** Parameters that the query of an address may set, beside those of its path. */
  linkParams?: readonly string[]
  /** The screen has to know when an address brought it: it then gets the parameter `openedByLink`. */
  tellsOfLinks?: true
}

export type ModalRoute = {
  name: ModalName
  fullScreen?: true
}

export type TabConfig = {
  name: AppTabs
  /** The first word of the addresses that belong to this tab; "/" takes all others. */
  pathPrefix: string
  icon: IconKey
  selectedIcon: IconKey
}
