import type { Controls } from './types'

export const controls: Controls = {
  imageButtonRole: 'imagebutton',
  pressBySpace: () => ({}), // the system's own keys do
  disabledState: (isDisabled) => ({ 'aria-disabled': isDisabled ?? undefined }), // `disabled` gives the focus away
  selectedState: (isSelected) => ({ 'aria-selected': isSelected }),
  hint: (text) => ({ accessibilityHint: text }),
  readAs: (words) => ({ accessibilityLabel: words }),
  struckOut: {},
  // React Native lets no switch or key press a link that reaches from the first to the last letter. This one is unseen.
  besideLink: '\u200B',
  namedByContent: {}, // the system reads a new window out by itself
}
