import type { UserScrollProps } from './types'

export const userScrollProps: UserScrollProps = (onUserScroll) => ({ onScrollBeginDrag: onUserScroll })

/** The system's lists follow a mouse by themselves. */
export const enableMouseScrolling: () => void = () => undefined
