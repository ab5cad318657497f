import type { Focus } from './types'

/** A phone moves the focus only when it is told to, and has no keys for links. */
export const { keepFieldFocus, pressOnEnter, markInside, enableKeyboardUse }: Focus = {
  keepFieldFocus: {},
  pressOnEnter: () => ({}),
  markInside: { control: {}, content: {} },
  enableKeyboardUse: () => undefined,
}
