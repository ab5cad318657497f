import { useNavigation, useRoute } from '@react-navigation/native'
import { type ComponentType, createElement } from 'react'
import { getOpeningScreen } from '@/navigation/incomingLinks'
import { settleModal } from '@/navigation/modals'
import { type ModalName, ScreenName } from '@/navigation/names'
import { Home } from '@/screens/Home'
import { ProductIndex } from '@/screens/ProductIndex'
import { reportError } from '@/utils/errors'
import { useComponentDidMount, useDidUnmount } from '@/utils/hooks'
import type { APIResult } from '@/utils/results'
import { createShared } from '@/utils/shared'
import { ScreenStandIn } from './ScreenStandIn'

type RouteName = ScreenName | ModalName
type RouteTable = Record<RouteName, () => ComponentType>

/** Most starts end on one of these, and need not wait for the code of all the others. */
const firstScreens: Partial<RouteTable> = {
  [ScreenName.Home]: () => Home,
  [ScreenName.ProductIndex]: () => ProductIndex,
}

const laterRoutes = createShared<APIResult<RouteTable>>({ loading: false })

/** Fetches the code of the other screens and the modals, and tells whether it is there. It may be tried again. */
export async function loadAllRoutes() {
  if (laterRoutes.get().value) return true
  laterRoutes.set({ loading: true })
  try {
    const { routeTable } = await import('./routeTable')
    laterRoutes.set({ loading: false, value: routeTable })
  } catch (error) {
    reportError(error)
    laterRoutes.set({ loading: false, error })
  }
  return Boolean(laterRoutes.get().value)
}

/** When a link opens the app on any other screen, its code is fetched while the app still starts. */
export async function requestOpeningCode() {
  const { name } = await getOpeningScreen()
  if (!(name in firstScreens)) await loadAllRoutes()
}

function LaterRoute() {
  const { name } = useRoute()
  const { value } = laterRoutes.useValue()
  return value ? createElement(value[name as RouteName]()) : <MissingCode />
}

function MissingCode() {
  const navigation = useNavigation()
  const { modalId } = (useRoute().params ?? {}) as { modalId?: string }
  const { error } = laterRoutes.useValue()
  useComponentDidMount(loadAllRoutes)
  useDidUnmount(() => {
    // Of a modal that never came, nobody else answers the opener.
    if (modalId && !laterRoutes.get().value) settleModal(modalId, { dismissed: true })
  })
  return (
    <ScreenStandIn
      onRetry={error ? loadAllRoutes : undefined}
      onLeave={modalId ? navigation.goBack : undefined}
    />
  )
}

/** What draws a screen or modal. Its modules run when it is first shown. */
export const getRouteComponent = (name: RouteName): ComponentType => firstScreens[name]?.() ?? LaterRoute
