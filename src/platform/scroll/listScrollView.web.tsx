import { startTransition } from 'react'
import { ScrollView } from 'react-native'
import type { RenderListScrollView } from './types'

/** Rows that come into reach are drawn piece by piece, between which the browser hears the finger. */
export const renderListScrollView: RenderListScrollView = ({ onScroll, ...rest }) => (
  <ScrollView {...rest} onScroll={(event) => startTransition(() => void onScroll?.(event))} />
)
