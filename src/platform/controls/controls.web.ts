import type { Controls } from './types'

export const controls: Controls = {
  imageButtonRole: 'button', // a browser has no kind of its own for pictures
  pressBySpace: (press) => ({
    onKeyDown: (event: { key?: string; preventDefault: () => void }) => {
      if (event.key !== ' ') return
      event.preventDefault() // else the page scrolls
      press()
    },
  }),
  disabledState: (disabled) => ({ disabled: disabled ?? undefined }),
  selectedState: (isSelected) => ({
    'aria-pressed': isSelected, // a browser's buttons cannot be "selected"
    tabIndex: isSelected ? 0 : undefined, // the keys find it, also where it cannot be pressed again
  }),
  // React Native for Web passes no property on to this attribute.
  hint: (text) => ({
    ref(control: HTMLElement | null) {
      if (text) control?.setAttribute('aria-description', text)
      else control?.removeAttribute('aria-description')
    },
  }),
  readAs: () => ({}), // a browser knows more marks, and no other words for a text
  struckOut: { role: 'deletion' },
  namedByContent: {
    ref(dialog: HTMLElement | null) {
      const title = dialog?.querySelector('[role="heading"]') ?? dialog?.querySelector('[dir="auto"]')
      if (title?.textContent) dialog?.setAttribute('aria-label', title.textContent)
    },
  },
}
