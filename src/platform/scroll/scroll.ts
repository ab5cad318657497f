import type { UserScrollProps } from './types'

export const userScrollProps: UserScrollProps = (onUserScroll) => ({ onScrollBeginDrag: onUserScroll })
