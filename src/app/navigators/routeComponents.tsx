import { useRoute } from '@react-navigation/native'
import { type ComponentType, createElement, useSyncExternalStore } from 'react'
import { LoadFailure } from '@/components/LoadFailure'
import { ScreenLoader } from '@/components/ScreenLoader'
import { getOpeningScreen } from '@/navigation/incomingLinks'
import type { ScreenName } from '@/navigation/names'
import { appNav } from '@/navigation/routes'
import { Home } from '@/screens/Home'
import { ProductIndex } from '@/screens/ProductIndex'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'
import type { APIResult } from '@/utils/results'

type Routes = Record<'screens' | 'modals', Record<string, ComponentType>>

/** Most starts end on one of these, and need not wait for the code of all the others. */
const firstScreens: Record<string, () => ComponentType> = {
  Home: () => Home,
  ProductIndex: () => ProductIndex,
}

let routes: APIResult<Routes> = { loading: false }
const listeners = new Set<() => void>()

function tell(news: APIResult<Routes>) {
  routes = news
  for (const listener of listeners) listener()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** Fetches the code of the other screens and the modals, and tells whether it is there. It may be tried again. */
export async function loadAllRoutes() {
  if (routes.value) return true
  tell({ loading: true })
  try {
    const value: Routes = await import('./allRoutes')
    tell({ loading: false, value })
  } catch (error) {
    reportError(error)
    tell({ loading: false, error })
  }
  return Boolean(routes.value)
}

/** When a link opens the app on any other screen, its code is fetched while the app still starts. */
export async function requestOpeningCode() {
  const { name } = await getOpeningScreen()
  if (!(appNav.getScreen(name).component in firstScreens)) await loadAllRoutes()
}

function LaterRoute() {
  const { name } = useRoute()
  const { value, error } = useSyncExternalStore(subscribe, () => routes)
  useComponentDidMount(loadAllRoutes)
  if (!value) return error ? <LoadFailure onRetry={loadAllRoutes} /> : <ScreenLoader />
  const modal = appNav.modalRoutes.find((route) => route.name === name)
  const component = modal
    ? value.modals[modal.component]
    : value.screens[appNav.getScreen(name as ScreenName).component]
  return createElement(component!)
}

/** What draws a screen or modal. Its modules run when it is first shown. */
export const getRouteComponent = (component: string): ComponentType =>
  firstScreens[component]?.() ?? LaterRoute
