import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native'
import { ScreenName } from '@/navigation/names'
import type { RouteParams } from '@/navigation/types'
import type { TextProps } from '../Text'

type Title = string | (() => string)

export type MenuDestination = {
  /** Route name, app path or, with `external`, an address outside the app */
  uri?: string
  state?: RouteParams
  external?: boolean
}

export type MenuItem = {
  /** Unique within its list */
  name: string
  /** A function is asked at each drawing. */
  title?: Title
  titleProps?: TextProps
  destination?: string | MenuDestination
  /** Runs when there is no destination. */
  callback?: () => void
  icon?: ImageSourcePropType
  iconRight?: ImageSourcePropType
  isNew?: boolean
  /** Only for a shopper who is signed in */
  onlyAuthenticated?: boolean
  /** Makes the row a row of icon buttons. */
  items?: MenuItem[]
  style?: StyleProp<ViewStyle>
}

export const getTitleString = (title?: Title) => (typeof title === 'function' ? title() : title)

/** Leads to a web page inside the app. */
export const webviewDest = (uri: string, state?: RouteParams): MenuDestination => ({
  uri: ScreenName.WebView,
  state: { uri, ...state },
})

/** Leads out of the app. */
export const externalDest = (uri: string): MenuDestination => ({ uri, external: true })
