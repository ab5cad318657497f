import type { Focus } from './types'

export const { keepFieldFocus, pressOnEnter }: Focus = {
  keepFieldFocus: {
    onMouseDown(event: MouseEvent) {
      const target = event.target as HTMLElement
      if (!target.matches('input, textarea')) event.preventDefault()
    },
  },
  pressOnEnter: (onPress) => ({
    onKeyUp: ({ key }: KeyboardEvent) => key === 'Enter' && onPress(),
  }),
}
