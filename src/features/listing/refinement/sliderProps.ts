import type { ViewProps } from 'react-native'

type Slider = {
  label: string
  value: number
  minimum: number
  maximum: number
  /** The value in words */
  text?: string
  onChange: (value: number) => void
}

const kLargeSteps = 20

/** Makes a view a slider for the keys and for screen readers, beside the finger that drags it. */
export function sliderProps({ label, value, minimum, maximum, text, onChange }: Slider): ViewProps {
  const largeStep = Math.max(1, Math.round((maximum - minimum) / kLargeSteps))
  const moveTo = (next: number) => onChange(Math.min(Math.max(next, minimum), maximum))
  const keys: Record<string, number> = {
    ArrowRight: value + 1,
    ArrowUp: value + 1,
    ArrowLeft: value - 1,
    ArrowDown: value - 1,
    PageUp: value + largeStep,
    PageDown: value - largeStep,
    Home: minimum,
    End: maximum,
  }
  return {
    accessible: true,
    role: 'slider',
    tabIndex: 0,
    'aria-label': label,
    'aria-valuemin': minimum,
    'aria-valuemax': maximum,
    'aria-valuenow': value,
    'aria-valuetext': text,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent: { actionName } }) =>
      moveTo(actionName === 'increment' ? value + largeStep : value - largeStep),
    onKeyDown: (event) => {
      const next = keys[event.nativeEvent.key]
      if (next === undefined) return
      event.preventDefault() // else the page scrolls
      moveTo(next)
    },
  }
}
