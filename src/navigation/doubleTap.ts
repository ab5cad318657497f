import type { NavigationState, PartialState } from '@react-navigation/native'
import { openLayers } from '@/platform/hardwareBack'
import type { Press } from '@/platform/pressFilter'
import { navigationRef } from './navigationRef'

/** How soon after a press (ms), and how near to it (points), another one belongs to the same double tap */
const kTime = 400
const kReach = 30

type State = NavigationState | PartialState<NavigationState>

let last: { press: Press; state?: State; layers: Set<unknown> } | undefined

const isSameSpot = (one: Press, other: Press) =>
  other.time - one.time <= kTime && Math.hypot(other.x - one.x, other.y - one.y) <= kReach

const holds = (state: State | undefined, key: string): boolean =>
  state?.routes.some((route) => route.key === key || holds(route.state, key)) ?? false

/** Whether a page, modal or sheet is in view that was not open at the last press. */
function hasOpened() {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined
  const hasNewPage = route !== undefined && !holds(last?.state, route.key)
  return hasNewPage || [...openLayers].some((layer) => !last?.layers.has(layer))
}

/**
 * The second tap of an impatient finger lands on whatever has opened at that place since the first one. It is not
 * meant for that.
 */
export function mayPress(press: Press) {
  if (last && isSameSpot(last.press, press) && hasOpened()) return false
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined
  last = { press, state, layers: new Set(openLayers) }
  return true
}
