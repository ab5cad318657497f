import type { Controls } from './types'

export const controls: Controls = {
  imageButtonRole: 'imagebutton',
  pressBySpace: () => ({}), // the system's own keys do
  selectedState: (isSelected) => ({ 'aria-selected': isSelected }),
  hint: (text) => ({ accessibilityHint: text }),
  namedByContent: {}, // the system reads a new window out by itself
}
