import { createContext, useContext } from 'react'
import type { RouteParams } from './types'

export type ScreenRouteData = { routeKey?: string; routeName?: string; routeParams: RouteParams }

export const ScreenRouteDataContext = createContext<ScreenRouteData>({ routeParams: {} })

/** The parameters of the current screen; empty inside a modal, which gets its own as properties. */
export const useRouteData = <T extends object = RouteParams>() =>
  useContext(ScreenRouteDataContext).routeParams as Partial<T>

export const useRouteName = () => useContext(ScreenRouteDataContext).routeName
