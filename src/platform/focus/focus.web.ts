import { followKeyboardUse } from './keyboardUse'
import { isField } from './recovery'
import type { Focus } from './types'

export const { keepFieldFocus, pressOnEnter, markInside, enableKeyboardUse }: Focus = {
  enableKeyboardUse: followKeyboardUse,
  keepFieldFocus: {
    onMouseDown(event: MouseEvent) {
      if (!isField(event.target as Element)) event.preventDefault()
    },
  },
  // Content that stands above its control would cover the mark.
  markInside: { control: { outlineOffset: -2 }, content: { zIndex: -1 } },
  pressOnEnter: (onPress) => ({
    onKeyDown: ({ key, repeat }: KeyboardEvent) => key === 'Enter' && !repeat && onPress(),
  }),
}
