import { dragRowsByMouse } from './rows'
import type { UserScrollProps } from './types'

const kScrollingKeys = [
  'ArrowUp',
  'ArrowDown',
  'ArrowLeft',
  'ArrowRight',
  'PageUp',
  'PageDown',
  'Home',
  'End',
  ' ',
]

/** A browser does not say who scrolls, but by what: a finger, the wheel or the keyboard. */
export const userScrollProps: UserScrollProps = (onUserScroll) => {
  const byHand = {
    onTouchMove: onUserScroll,
    onWheel: onUserScroll,
    onKeyDown: ({ nativeEvent: { key } }: { nativeEvent: { key: string } }) => {
      if (kScrollingKeys.includes(key)) onUserScroll()
    },
  }
  return byHand
}

export const enableMouseScrolling: () => void = dragRowsByMouse
