import type { ReactElement } from 'react'
import type { ScrollViewProps } from 'react-native'

/** Properties of a scrolling view that tell when the person, not the program, scrolls it. */
export type UserScrollProps = (onUserScroll: () => void) => Partial<ScrollViewProps>

/** For the `renderScrollComponent` of a long list */
export type RenderListScrollView = ((props: ScrollViewProps) => ReactElement) | undefined
