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
}
