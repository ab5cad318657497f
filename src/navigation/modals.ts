import { StackActions } from '@react-navigation/native'
import { noop, uniqueId } from '@/utils/async'
import { NavigationError } from './NavigationError'
import type { ModalName } from './names'
import { navigationRef, whenReady } from './navigationRef'
import type { ModalAnswer, ModalArgs } from './params'
import { appNav } from './routes'
import type { RouteParams } from './types'
import { isSameTarget, type Target } from './upcoming'

type OpenModal = Required<Target> & { answer: Promise<unknown>; settle: (answer: Answer) => void }
type Answer = { value?: unknown; dismissed?: true }

// Parameters of modals hold functions, photos and records. They are kept beside the routes, which
// browsers store and show.
const openModals = new Map<string, OpenModal>()

/** Nothing for a modal that is closed. */
export const getModalParams = (id: string) => openModals.get(id)?.params

/**
 * Opens a modal. Resolves with its answer; rejects without a reason when it is left without one. Whoever asks for a
 * modal that is open already gets the same answer.
 */
export function showModal<N extends ModalName>(
  name: N,
  ...[params]: ModalArgs<N>
): Promise<ModalAnswer<N> | undefined> {
  if (!appNav.isModalRoute(name)) {
    return Promise.reject(new NavigationError('showModal', name, 'Could not open modal'))
  }
  const target = { name, params: params ?? {} }
  const [, same] = [...openModals].find(([id, modal]) => isOpen(id) && isSameTarget(modal, target)) ?? []
  if (same) return same.answer as Promise<ModalAnswer<N> | undefined>

  const id = uniqueId('modal')
  let settle: OpenModal['settle'] = noop
  const answer = new Promise<ModalAnswer<N> | undefined>((resolve, reject) => {
    settle = ({ value, dismissed }) => (dismissed ? reject() : resolve(value as ModalAnswer<N> | undefined))
  })
  openModals.set(id, { ...target, answer, settle })
  // The first screen that a link shows may open a modal at once.
  whenReady(() =>
    navigationRef.dispatch({
      ...StackActions.push(name, { modalId: id }),
      target: navigationRef.getRootState()?.key,
    }),
  )
  return answer
}

/** Or still to come, as long as the navigators do not stand. */
const isOpen = (modalId: string) =>
  !navigationRef.isReady() ||
  navigationRef
    .getRootState()
    ?.routes.some(({ params }) => (params as RouteParams | undefined)?.modalId === modalId)

/** Closes all modals. Their openers hear of it before anything else opens. */
export function dismissModals() {
  for (const id of openModals.keys()) settleModal(id, { dismissed: true })
  navigationRef.dispatch({ ...StackActions.popToTop(), target: navigationRef.getRootState()?.key })
}

/** Answers a modal's opener, once. It goes on after the modal has left the screen. */
export function settleModal(id: string, answer: Answer) {
  const modal = openModals.get(id)
  openModals.delete(id)
  // In a step of its own: a browser's "back" would skip a page opened in the step that closed the modal.
  if (modal) setTimeout(() => modal.settle(answer))
}
