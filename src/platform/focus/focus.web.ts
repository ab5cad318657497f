import { followKeyboardUse } from './keyboardUse'
import { isField } from './recovery'
import type { Focus } from './types'

export const { keepFieldFocus, pressOnEnter, enableKeyboardUse }: Focus = {
  enableKeyboardUse: followKeyboardUse,
  keepFieldFocus: {
    onMouseDown(event: MouseEvent) {
      if (!isField(event.target as Element)) event.preventDefault()
    },
  },
  pressOnEnter: (onPress) => ({
    onKeyUp: ({ key }: KeyboardEvent) => key === 'Enter' && onPress(),
  }),
}
