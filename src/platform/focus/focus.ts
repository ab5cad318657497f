import type { Focus } from './types'

/** A phone moves the focus only when it is told to, and has no keys for links. */
export const { keepFieldFocus, pressOnEnter, enableKeyboardUse }: Focus = {
  keepFieldFocus: {},
  pressOnEnter: () => ({}),
  enableKeyboardUse: () => undefined,
}
