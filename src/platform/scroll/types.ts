import type { ScrollViewProps } from 'react-native'

/** Properties of a scrolling view that tell when the person, not the program, scrolls it. */
export type UserScrollProps = (onUserScroll: () => void) => Partial<ScrollViewProps>
