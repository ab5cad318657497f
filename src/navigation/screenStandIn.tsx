import { type ComponentType, createContext, use } from 'react'
import { selectIsAccountLoading } from '@/store/selectors'
import { recoverSession, reloadSession } from '@/store/session/recovery'
import { useAppSelector } from '@/store/store'
import { useVisitRenewal } from './focus'

export type ScreenStandInProps = {
  /** Offered after a failure; without it the screen is still on its way. */
  onRetry?: () => unknown
  /** The way out of a modal, which has no bar of its own to go back by. */
  onLeave?: () => void
}

/** What stands in the place of a whole screen or modal. The app's root provides its look. */
export const ScreenStandInContext = createContext<ComponentType<ScreenStandInProps>>(() => null)

/** Takes the place of what only members may see for as long as nobody knows who is shopping. */
export function UnknownCustomer() {
  const StandIn = use(ScreenStandInContext)
  const isLoading = useAppSelector(selectIsAccountLoading)
  useVisitRenewal(recoverSession)
  return <StandIn onRetry={isLoading ? undefined : reloadSession} />
}
