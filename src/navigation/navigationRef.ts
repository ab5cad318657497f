import { createNavigationContainerRef } from '@react-navigation/native'
import { type AppTabs, BottomTabsName } from './names'
import { appNav } from './routes'

export const navigationRef = createNavigationContainerRef()

/** Runs now or, while the navigators are still being mounted, as soon as they stand. */
export function whenReady(run: () => void) {
  if (navigationRef.isReady()) {
    run()
    return
  }
  const stop = navigationRef.addListener('ready', () => {
    stop()
    // In development React begins all effects again, and with them the navigators.
    queueMicrotask(run)
  })
}

const getTabsState = () =>
  navigationRef.isReady()
    ? navigationRef.getRootState()?.routes.find(({ name }) => name === BottomTabsName)?.state
    : undefined

const getActiveTabRoute = () => {
  const state = getTabsState()
  return state?.routes[state.index ?? 0]
}

/** The tab whose screens are shown, also while a modal lies above it. */
export const getActiveTab = (): AppTabs | undefined =>
  appNav.appTabs.find(({ name }) => name === getActiveTabRoute()?.name)?.name

/** The stack of the active tab, to which an action can be addressed. */
export const getActiveStack = () => getActiveTabRoute()?.state
