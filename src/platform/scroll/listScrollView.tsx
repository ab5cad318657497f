import type { RenderListScrollView } from './types'

/** A phone scrolls on a thread of its own, whatever the list draws: its usual view will do. */
export const renderListScrollView: RenderListScrollView = undefined
