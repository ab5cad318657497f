import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native'
import { reportError } from '@/utils/errors'
import type { RouteMatch } from './AppNav'
import { dismissModals, showModal } from './modals'
import { NavigationError } from './NavigationError'
import { type AppTabs, BottomTabsName } from './names'
import { getActiveStack, getActiveTab, navigationRef } from './navigationRef'
import type { ScreenArgs } from './params'
import { appNav } from './routes'
import type { RouteParams } from './types'
import { getUpcoming, isSameTarget, openSoon } from './upcoming'

type Operation = 'open' | 'push' | 'replace'

/** Finds the screen; a name or path that stands for none is reported and changes nothing. */
function resolve(operation: Operation, nameOrPath: string | undefined, params?: RouteParams) {
  const match = nameOrPath ? appNav.matchRoute(nameOrPath) : undefined
  if (match) return { ...match, routeData: { ...match.routeData, ...params } }
  const message = nameOrPath ? 'Could not match provided path' : 'Received undefined path'
  reportError(new NavigationError(operation, nameOrPath, message))
  return undefined
}

/** Shows a screen in a tab, going back to it where the tab's stack holds it already. */
export function showScreen(name: string, params: RouteParams, tab: AppTabs | undefined = getActiveTab()) {
  const navigate = () =>
    navigationRef.dispatch(
      CommonActions.navigate(
        BottomTabsName,
        { screen: tab, params: { screen: name, params, initial: false, pop: true } },
        { pop: true },
      ),
    )
  const { index = 0 } = navigationRef.getRootState() ?? {}
  if (index === 0) return navigate()
  // Modals close in a step of their own, or a browser's "back" would skip a page.
  openSoon({ name, params }, navigate)
  dismissModals()
}

function push({ routeName, routeData, routeTab }: RouteMatch, nameOrPath: string) {
  const activeTab = getActiveTab()
  if (routeTab && activeTab && routeTab !== activeTab) {
    const message = 'Tried to push route that is exclusive to a different tab'
    reportError(new NavigationError('push', nameOrPath, message))
    return
  }
  const target = { name: routeName, params: routeData }
  const stack = getActiveStack()
  // A second press asks for the page that the first one has opened.
  if (isSameTarget(target, getUpcoming() ?? stack?.routes.at(-1))) return
  // Addressed to the tab's stack, so that it works from a modal too.
  openSoon(target, () =>
    navigationRef.dispatch({ ...StackActions.push(routeName, routeData), target: stack?.key }),
  )
}

type AppNavigation = ReturnType<typeof operationsFor>
const operations = new WeakMap<object, AppNavigation>()

/** The one way in which screens, modals and components move around. */
export function useAppNavigation(): AppNavigation {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const known = operations.get(navigation) ?? operationsFor(navigation)
  operations.set(navigation, known)
  return known
}

function operationsFor(navigation: NavigationProp<ParamListBase>) {
  return {
    open<N extends string | undefined>(nameOrPath: N, ...[params]: ScreenArgs<N>) {
      const match = resolve('open', nameOrPath, params)
      if (match) showScreen(match.routeName, match.routeData, match.routeTab)
    },
    push<N extends string | undefined>(nameOrPath: N, ...[params]: ScreenArgs<N>) {
      const match = resolve('push', nameOrPath, params)
      if (match) push(match, nameOrPath ?? '')
    },
    /** Puts another page in the place of the caller's, also below what has opened over it since. */
    replace<N extends string | undefined>(nameOrPath: N, ...[params]: ScreenArgs<N>) {
      const match = resolve('replace', nameOrPath, params)
      if (!match) return
      const replacement = StackActions.replace(match.routeName, match.routeData)
      navigation.dispatch({ ...replacement, target: navigation.getState().key })
    },
    /** Leaves the caller's page. Late, it goes from below what the shopper does now. */
    pop() {
      if (!navigation.isFocused()) {
        navigation.dispatch({ ...StackActions.pop(), target: navigation.getState().key })
      } else if (navigation.canGoBack()) navigation.goBack()
    },
    popToRoot: () => navigation.dispatch(StackActions.popToTop()),
    showModal,
    getActiveTab,
    updateTitle: (title: string) => navigation.setOptions({ headerTitle: title }),
  }
}
