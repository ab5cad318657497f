import { StackActions, useFocusEffect, useRoute } from '@react-navigation/native'
import { type ComponentType, use, useCallback, useEffectEvent, useState } from 'react'
import { Analytics } from '@/analytics'
import { FailureBoundary } from '@/utils/FailureBoundary'
import { useDidUnmount } from '@/utils/hooks'
import { ModalFrame } from './ModalFrame'
import { pickParams } from './makeScreen'
import { getModalParams, settleModal } from './modals'
import { navigationRef } from './navigationRef'
import { modalRoutes } from './routes'
import { ScreenStandInContext } from './screenStandIn'

export type ModalProps<T = unknown> = {
  /** Closes the modal and answers its opener. */
  resolve: (value?: T) => void
  /** Closes the modal without an answer. */
  reject: () => void
}

/**
 * Makes a component a modal: it gets its parameters as properties, with the two functions that close
 * it. Left in any other way, it counts as dismissed.
 */
export function makeModal<P extends ModalProps<any>>(Component: ComponentType<P>, analyticsKeys?: string[]) {
  function Modal() {
    const { key, name, params } = useRoute()
    const id = (params as { modalId?: string } | undefined)?.modalId ?? ''
    const [modalParams] = useState(() => getModalParams(id))
    const StandIn = use(ScreenStandInContext)

    const onFocus = useEffectEvent(() => {
      // A browser's "forward" leads back to a modal whose opener has its answer.
      if (!modalParams) close()
      else Analytics.trackScreenView(name, pickParams(modalParams, analyticsKeys))
    })
    useFocusEffect(useCallback(() => onFocus(), []))
    useDidUnmount(() => settleModal(id, { dismissed: true }))

    const close = () =>
      navigationRef.dispatch({
        ...StackActions.pop(),
        source: key,
        target: navigationRef.getRootState()?.key,
      })
    if (!modalParams) return null
    const props = {
      ...modalParams,
      resolve(value?: unknown) {
        close()
        settleModal(id, { value })
      },
      reject() {
        close()
        settleModal(id, { dismissed: true })
      },
    } as unknown as P

    return (
      <ModalFrame isFullScreen={modalRoutes.some((route) => route.name === name && route.fullScreen)}>
        <FailureBoundary fallback={(retry) => <StandIn onRetry={retry} onLeave={props.reject} />}>
          <Component {...props} />
        </FailureBoundary>
      </ModalFrame>
    )
  }
  Modal.displayName = `Modal(${Component.displayName ?? Component.name})`
  return Modal
}
